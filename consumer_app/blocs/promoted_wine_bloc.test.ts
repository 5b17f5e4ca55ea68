import { noResponse, scriptedBackEnd } from '../testing/back_end';
import type { ResponseOrHandler } from '../testing/back_end';
import { settled } from '../testing/bloc_states';
import { PromotedWineEventClear, PromotedWineEventFetch } from './events/bloc_promoted_wine_event';
import type { PromotedWineEvent } from './events/bloc_promoted_wine_event';
import { PromotedWineBloc } from './promoted_wine_bloc';

const fetch = (term?: string) => new PromotedWineEventFetch(term, undefined);
const clear = new PromotedWineEventClear();
const wine = (name: string) => ({ data: { product: { name } } });
const late: ResponseOrHandler = () =>
  new Promise((resolve) => setTimeout(() => resolve(wine('Late Rioja')), 5));

const first = 'GET topRecommendation?pageNum=0&pageSize=1&searchText=first&view=Wines';
const second = 'GET topRecommendation?pageNum=0&pageSize=1&searchText=second&view=Wines';

test.each<[string, PromotedWineEvent[], Record<string, ResponseOrHandler>, string | undefined]>([
  ['a wine for a search', [fetch('first')], { [first]: wine('Rioja') }, 'Rioja'],
  [
    'the wine for the latest search',
    [fetch('first'), fetch('second')],
    { [first]: late, [second]: wine('Cava') },
    'Cava',
  ],
  ['no wine after the search was cleared', [fetch('first'), clear], { [first]: late }, undefined],
  [
    'the previous wine if there is none for the latest search',
    [fetch('first'), fetch('second')],
    { [first]: wine('Rioja'), [second]: { status: 404 } },
    'Rioja',
  ],
  [
    'no wine after a failed request',
    [fetch('first'), fetch('second')],
    { [first]: wine('Rioja'), [second]: noResponse },
    undefined,
  ],
])('recommends %s', async (_, events, responses, name) => {
  scriptedBackEnd(responses);
  const bloc = new PromotedWineBloc();
  for (const event of events) {
    bloc.emitEvent(event);
    await settled();
  }
  await new Promise((resolve) => setTimeout(resolve, 10));
  expect(bloc.state.latest?.product?.name).toBe(name);
});
