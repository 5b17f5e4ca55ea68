import { singleton } from '../shared/singletons';

/** Drafts of replies, by the id of the thread's first post. Kept in memory only. */
export class DraftRepliesSingleton {
  static readonly instance = singleton('customer', () => new DraftRepliesSingleton());

  private readonly drafts = new Map<number, string>();

  fetchDraft(postId: number): string | undefined {
    return this.drafts.get(postId);
  }

  saveDraft(postId: number, text: string): void {
    if (text === '') this.deleteDraft(postId);
    else this.drafts.set(postId, text);
  }

  deleteDraft(postId: number): void {
    this.drafts.delete(postId);
  }
}
