import { benchContacts } from './contacts.ts';
import { benchJsonReading } from './json_reading.ts';
import { benchOpenMaker } from './open_maker.ts';
import { benchOpenProfile } from './open_profile.ts';
import { benchOpenSubscription } from './open_subscription.ts';
import { benchOrders } from './orders.ts';
import { benchOpenWine } from './open_wine.ts';
import { benchMemory } from './memory.ts';
import { requireChromium } from '../scripts/install_chromium.ts';
import { buildPrograms } from './programs.ts';
import { benchScrollList } from './scroll_list.ts';
import { benchSearch } from './search.ts';
import { benchStartUp } from './start_up.ts';
import { benchWall } from './wall.ts';

const benches = {
  json: benchJsonReading,
  start: benchStartUp,
  wine: benchOpenWine,
  maker: benchOpenMaker,
  list: benchScrollList,
  search: benchSearch,
  profile: benchOpenProfile,
  subscription: benchOpenSubscription,
  orders: benchOrders,
  wall: benchWall,
  memory: benchMemory,
  contacts: benchContacts,
};

/** The names of the benchmarks to run, as in `npm run bench start`. Without names, all run. */
const wanted = process.argv.slice(2);
const chosen = Object.entries(benches).filter(([name]) => !wanted.length || wanted.includes(name));
// True if a benchmark needs the whole app, or the minimal app `control/shop.tsx`. The listed benchmarks build only the
// part of the app that they measure, or nothing.
const needsPrograms = chosen.some(
  ([name]) => !['json', 'search', 'wall', 'contacts'].includes(name),
);
if (chosen.some(([name]) => name !== 'json')) await requireChromium();
if (needsPrograms) await buildPrograms();
for (const [, bench] of chosen) await bench();
