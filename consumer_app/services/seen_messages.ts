import { preferences } from '../platform/preferences';
import type { PushMessage } from '../platform/push_messages';
import { reportError } from '../shared/error_reporter';
import { singleton } from '../shared/singletons';

const key = 'seenMessages';
/** Android hands over no older ones. */
const remembered = 20;

/**
 * Phones hand over a notification more than once after a tap: as what was opened, as what started the app, and
 * on Android again when the customer comes back from the list of recent apps. On a bad connection one can also be
 * sent again, since the phone's thanks for it got lost.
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
