import { preferences } from '../platform/preferences';
import type { PushMessage } from '../platform/push_messages';
import { reportError } from '../shared/error_reporter';
import { singleton } from '../shared/singletons';

const key = 'seenMessages';
/** The number of ids to store. Android doesn't redeliver older messages. */
const remembered = 20;

/**
 * Detects notifications that are delivered twice. Phones deliver a tapped notification both as opened and as the launch
 * message. Android delivers it again when the app is reopened from the recent apps. After a lost acknowledgement, the
 * push service resends a notification.
 */
export class SeenMessages {
  static readonly instance = singleton('app', () => new SeenMessages());

  private readonly ids = preferences.readText(key).then(
    (text) => text?.split('\n') ?? [],
    (): string[] => [],
  );

  async isNew({ id }: PushMessage): Promise<boolean> {
    if (id === undefined) return true;
    const ids = await this.ids;
    if (ids.includes(id)) return false;
    ids.unshift(id);
    ids.length = Math.min(ids.length, remembered);
    preferences.writeText(key, ids.join('\n')).catch(reportError);
    return true;
  }
}
