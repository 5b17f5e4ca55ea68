import { benchJsonReading } from './json_reading.ts';

benchJsonReading();
