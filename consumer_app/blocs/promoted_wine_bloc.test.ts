import { noResponse, scriptedBackEnd } from '../testing/back_end';
import type { Answer } from '../testing/back_end';
import { settled } from '../testing/bloc_states';
import { PromotedWineEventClear, PromotedWineEventFetch } from './events/bloc_promoted_wine_event';
import type { PromotedWineEvent } from './events/bloc_promoted_wine_event';
import { PromotedWineBloc } from './promoted_wine_bloc';

const fetch = (term?: string) => new PromotedWineEventFetch(term, undefined);
const clear = new PromotedWineEventClear();
const wine = (name: string) => ({ data: { product: { name } } });
const late: Answer = () =>
  new Promise((resolve) => setTimeout(() => resolve(wine('Late Rioja')), 5));

const first = 'GET topRecommendation?pageNum=0&pageSize=1&searchText=first&view=Wines';
const second = 'GET topRecommendation?pageNum=0&pageSize=1&searchText=second&view=Wines';

test.each<[string, PromotedWineEvent[], Record<string, Answer>, string | undefined]>([
  ['one', [fetch('first')], { [first]: wine('Rioja') }, 'Rioja'],
  [
    'the latest',
    [fetch('first'), fetch('second')],
    { [first]: late, [second]: wine('Cava') },
    'Cava',
  ],
  ['none once it is cleared', [fetch('first'), clear], { [first]: late }, undefined],
  [
    'the former where nothing is recommended',
    [fetch('first'), fetch('second')],
    { [first]: wine('Rioja'), [second]: { status: 404 } },
    'Rioja',
  ],
  [
    'none after a failure',
    [fetch('first'), fetch('second')],
    { [first]: wine('Rioja'), [second]: noResponse },
    undefined,
  ],
])('recommends %s', async (_, events, answers, name) => {
  scriptedBackEnd(answers);
  const bloc = new PromotedWineBloc();
  for (const event of events) {
    bloc.emitEvent(event);
    await settled();
  }
  await new Promise((resolve) => setTimeout(resolve, 10));
  expect(bloc.state.latest?.product?.name).toBe(name);
});
