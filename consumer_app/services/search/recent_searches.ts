import { preferences } from '../../platform/preferences';
import { list, text } from '../../shared/json_model';
import { customerPreferences } from '../auth/customer_preferences';
import { AuthService } from '../auth_service';

const key = customerPreferences.recentSearches;
const mostKept = 20;
const readTexts = list(text);

/** What the customer searched for lately, the latest first, on this device. */
export class RecentSearches {
  private lastChange: Promise<unknown> = Promise.resolve();

  async load(): Promise<string[]> {
    const stored = await preferences.readText(key);
    try {
      return stored === undefined ? [] : readTexts(JSON.parse(stored));
    } catch {
      return [];
    }
  }

  add(searchText: string): Promise<string[]> {
    const added = searchText.trim();
    return this.change((searches) =>
      added === ''
        ? searches
        : [added, ...searches.filter((each) => each !== added)].slice(0, mostKept),
    );
  }

  delete(searchText: string): Promise<string[]> {
    return this.change((searches) => searches.filter((each) => each !== searchText));
  }

  clear(): Promise<string[]> {
    return this.change(() => []);
  }

  /** One after another, since each change begins with what the one before has stored. */
  private change(edit: (searches: string[]) => string[]): Promise<string[]> {
    const { sessionNumber } = AuthService.instance();
    const changed = this.lastChange.then(async () => {
      const former = await this.load();
      // The customer has signed out since, and the next one shall not find this here.
      if (sessionNumber !== AuthService.instance().sessionNumber) return [];
      const searches = edit(former);
      if (searches.length === 0) await preferences.delete(key);
      else if (searches !== former) await preferences.writeText(key, JSON.stringify(searches));
      return searches;
    });
    this.lastChange = changed.catch(() => {});
    return changed;
  }
}
