import { benchJsonReading } from './json_reading.ts';
import { benchOpenWine } from './open_wine.ts';
import { benchScrollList } from './scroll_list.ts';
import { benchStartUp } from './start_up.ts';

const benches = {
  json: benchJsonReading,
  start: benchStartUp,
  wine: benchOpenWine,
  list: benchScrollList,
};

/** `npm run bench` runs all of them, `npm run bench start` one. */
const wanted = process.argv.slice(2);
for (const [name, bench] of Object.entries(benches)) {
  if (wanted.length === 0 || wanted.includes(name)) await bench();
}
