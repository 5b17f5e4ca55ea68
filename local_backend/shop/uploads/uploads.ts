import { createHmac } from 'node:crypto';
import { readFileSync } from 'node:fs';

interface StoredFile {
  readonly bytes: Uint8Array;
  readonly type: string;
}

/** The film of the seed data. */
export const harvestFilm = 'harvest.mp4';

/** Pictures and films that customers have sent, and the permission that the file store asks for. */
export class Uploads {
  private readonly files = new Map<string, StoredFile>();
  private count = 0;

  /** Comes with every page of a wall. */
  readonly policy = Buffer.from(JSON.stringify({ call: ['store'] })).toString('base64url');
  readonly signature = createHmac('sha256', 'file store').update(this.policy).digest('hex');

  /** Gives the name under which the file can be read again. */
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
