import { anything, int, jsonModel, record, sparseList, text } from '../../shared/json_model';
import { AssortmentObject } from './assortment_object';

/** One page from the shop's content system. */
export class ContentResponse extends jsonModel({
  id: int,
  name: text,
  contentPath: text,
  templateName: text,
  objects: sparseList(record(() => AssortmentObject)),
  data: anything,
}) {
  /** Returns the text of the first object with this name. */
  stringAt(key: string): string | undefined {
    return this.objects?.find((object) => object?.name === key)?.labelText;
  }
}
