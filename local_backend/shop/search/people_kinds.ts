import { groupRecord } from '../records/group_record.ts';
import { makerRecord } from '../records/maker_record.ts';
import { seedGroups } from '../seed/groups.ts';
import type { Group } from '../seed/groups.ts';
import { seedProducers } from '../seed/makers/all_makers.ts';
import type { Producer } from '../seed/makers/all_makers.ts';
import { seededNumber } from '../seed/words.ts';
import { kind } from './kind.ts';

const popularity = ({ name }: Producer) => seededNumber(name, 9000);

export const makers = kind<Producer>({
  view: 'Winemakers',
  list: 'makers',
  total: 'totalMakers',
  itemType: 'winemaker',
  all: () => seedProducers,
  textsOf: (maker) => [
    maker.country,
    maker.region,
    ...('grapes' in maker ? (maker.grapes as string[]) : []),
  ],
  popularity,
  facets: [
    {
      filterName: 'filterMakerCountry',
      friendlyName: 'Country',
      valuesOf: ({ country }) => [country],
    },
  ],
  toggles: [
    {
      filterName: 'filterFollowed',
      friendlyName: 'Winemakers you follow',
      value: 'true',
      isMet: ({ urlString }, { followed }) => followed.has(`winemaker/${urlString}`),
    },
  ],
  orders: [
    {
      name: 'sortMakers',
      values: [
        {
          value: 'popularity',
          friendlyName: 'Most popular',
          sortKey: (maker) => -popularity(maker),
        },
        { value: 'name', friendlyName: 'Name: A to Z', sortKey: ({ name }) => name },
      ],
    },
  ],
  record: (maker, customer, { catalogue }) => makerRecord(maker, false, customer, catalogue),
});

export const groups = kind<Group>({
  view: 'Groups',
  list: 'groups',
  total: 'totalGroups',
  itemType: 'group',
  all: () => seedGroups,
  textsOf: ({ startedBy }) => [startedBy.replaceAll('-', ' ')],
  popularity: ({ memberCountBefore }) => memberCountBefore,
  facets: [],
  toggles: [],
  orders: [],
  record: groupRecord,
});
