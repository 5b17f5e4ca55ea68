import { preferences } from '../platform/preferences';
import type { PushMessage } from '../platform/push_messages';
import { reportError } from '../shared/error_reporter';
import { singleton } from '../shared/singletons';

const storageKey = 'seenMessages';
/** Only recent notifications are delivered twice. */
const maxStoredIds = 20;

/**
 * Detects notifications that are delivered twice. If a tap launches the app, phones can report it both as a tap and as
 * the launch. The push service resends a notification if the phone's acknowledgement was lost.
 */
export class SeenMessages {
  static readonly instance = singleton('app', () => new SeenMessages());

  private readonly ids = preferences.readText(storageKey).then(
    (text) => text?.split('\n') ?? [],
    (): string[] => [],
  );

  async isNew({ id }: PushMessage): Promise<boolean> {
    if (id === undefined) return true;
    const ids = await this.ids;
    if (ids.includes(id)) return false;
    ids.unshift(id);
    ids.length = Math.min(ids.length, maxStoredIds);
    preferences.writeText(storageKey, ids.join('\n')).catch(reportError);
    return true;
  }
}
