import { createHmac } from 'node:crypto';
import { readFileSync } from 'node:fs';

interface StoredFile {
  readonly bytes: Uint8Array;
  readonly type: string;
}

/** The file name of the only film in the seed data that can be played. */
export const harvestFilm = 'harvest.mp4';

const signatureOf = (policy: string) =>
  createHmac('sha256', 'file store').update(policy).digest('hex');

/** Pictures and films that customers have uploaded for posts. The app needs a signed permission to upload a picture. */
export class Uploads {
  private readonly files = new Map<string, StoredFile>();
  private count = 0;

  /** Returns a signed permission to upload pictures for an hour. The app gets a new one with each page of a wall. */
  permission() {
    const terms = { call: ['store'], expiry: Date.now() + 3_600_000 };
    const policy = Buffer.from(JSON.stringify(terms)).toString('base64url');
    return { policy, signature: signatureOf(policy) };
  }

  isAllowed(policy: string | null, signature: string | null): boolean {
    if (!policy || signature !== signatureOf(policy)) return false;
    return JSON.parse(String(Buffer.from(policy, 'base64url'))).expiry > Date.now();
  }

  /** Stores a file under a new name. Returns this name, which `find` needs. */
  store(kind: 'picture' | 'film', file: StoredFile): string {
    this.count += 1;
    const name = `${kind}-${this.count}${kind === 'film' ? '.mp4' : ''}`;
    this.files.set(name, file);
    return name;
  }

  find(name: string): StoredFile | undefined {
    if (name === harvestFilm && !this.files.has(name)) {
      const bytes = readFileSync(`local_backend/shop/uploads/${harvestFilm}`);
      this.files.set(name, { bytes, type: 'video/mp4' });
    }
    return this.files.get(name);
  }
}
