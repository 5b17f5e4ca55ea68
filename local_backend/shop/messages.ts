import type { CustomerDetails } from './seed/customer.ts';

interface Recipient {
  readonly details: CustomerDetails;
  readonly wantedMessages: ReadonlySet<string>;
}

const channels = [
  { name: 'EMAIL', friendlyName: 'Email', sortOrder: 1 },
  { name: 'POST', friendlyName: 'Post', sortOrder: 2 },
  { name: 'SMS', friendlyName: 'Text message', sortOrder: 3 },
];

const types = [
  { id: 1, name: 'SAMPLES', description: 'Free samples' },
  { id: 2, name: 'OFFERS', description: 'Offers on wines you might like' },
  { id: 3, name: 'SALES', description: 'Sales' },
  { id: 4, name: 'EVENTS', description: 'Tastings near you' },
  { id: 5, name: 'MAKERS', description: 'News from winemakers' },
];

/** The groups of marketing messages that the app can offer after an order, each with one toggle. */
export const messageGroups = {
  freeSamples: ['SAMPLES'],
  offers: ['OFFERS', 'SALES'],
  communityNews: ['EVENTS', 'MAKERS'],
};

export const onEveryChannel = (type: string): string[] =>
  channels.map(({ name }) => `${type} ${name}`);

export const everyMessage = types.flatMap(({ name }) => onEveryChannel(name));

/** True unless the customer gets all messages of this group by all channels. */
export const lacksSome = ({ wantedMessages }: Recipient, group: readonly string[]): boolean =>
  group.flatMap(onEveryChannel).some((message) => !wantedMessages.has(message));

/** Returns a row for each kind of message, with a setting for each channel. Staff get no marketing messages. */
export const preferenceGrid = ({ details, wantedMessages }: Recipient) =>
  (details.staffType ? [] : types).map((type) =>
    channels.map((channel) => ({
      id: type.id * 10 + channel.sortOrder,
      active: wantedMessages.has(`${type.name} ${channel.name}`),
      communicationMethod: channel,
      communicationPreferenceType: type,
    })),
  );
