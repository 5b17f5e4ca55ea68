import { AssortmentService } from '../../services/assortment_service';
import { date, flag, int, jsonModel, record, sparseList, text } from '../../shared/json_model';
import { AssortmentObject } from '../content/assortment_object';
import type { Case } from '../product/case';
import type { Product } from '../product/product';

/** A promotion of the shop, and the period in which it is valid. */
export class Promotion extends jsonModel({
  id: int,
  friendlyName: text,
  startDate: date,
  endDate: date,
  redirectApp: flag,
}) {}

/** The landing page of a promotion. */
export class PromoResponse extends jsonModel({
  promotionAssortmentObjects: sparseList(record(() => AssortmentObject)),
  promotion: record(() => Promotion),
}) {
  /** The name of the picture at the top of the page. */
  banner?: string;
  heading?: string;
  subHeading?: string;
  /** The wines and cases on offer, in the order in which the editors list them. */
  products: (Product | Case)[] = [];

  /** Sets `banner`, `heading`, `subHeading` and `products` from the objects that the editors have put on the page. */
  parseAssortmentObjects(): void {
    const { promotionAssortmentObjects: objects } = this;
    if (!objects) throw new Error('The promotion came without its landing page');
    for (const contentObject of objects) {
      if (!contentObject) continue;
      AssortmentService.instance().typifyAssortmentObject(contentObject, {
        formatHtmlStrings: true,
      });
      const { caseObject, name, productObject, stringObject } = contentObject;
      if (name === 'banner' || name === 'heading' || name === 'subHeading') {
        this[name] = stringObject;
      }
      const item = caseObject ?? productObject;
      if (item) this.products.push(item);
    }
  }
}
