import { backEndPort, runExpo, startBackEnd } from './development.ts';
import { findAdb, forwardPort } from './native/tools.ts';

await startBackEnd();
// The installed app on Android reaches the back end through this port.
forwardPort(findAdb(), backEndPort);
// The app can't run in Expo Go. Without a scheme, Expo launches the installed app by its id, as `run_on_phone.ts` does.
// The QR code would need the scheme.
process.env.EXPO_NO_QR_CODE = '1';
process.exit(await runExpo('start', '--dev-client', '--scheme=', ...process.argv.slice(2)));
