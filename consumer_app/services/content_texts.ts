import type { ContentResponse } from '../model/content/content_response';
import { AssortmentService } from './assortment_service';

/** Yields the texts of a content page with their names. Skips all other objects. */
export function* textsOf({
  objects = [],
}: Pick<ContentResponse, 'objects'>): Generator<[name: string, text: string]> {
  for (const contentObject of objects) {
    if (!contentObject) continue;
    AssortmentService.instance().typifyAssortmentObject(contentObject);
    const { name = '', stringObject } = contentObject;
    if (stringObject !== undefined) yield [name, stringObject];
  }
}
