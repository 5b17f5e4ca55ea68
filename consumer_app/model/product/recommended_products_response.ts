import { int, jsonModel, num, record, sparseList } from '../../shared/json_model';

class RecommendedProductListItem extends jsonModel({ productId: int, score: num }) {}

/** One page of the customer's recommended products, the best first. */
export class RecommendedProductsResponse extends jsonModel({
  recommendations: sparseList(record(() => RecommendedProductListItem)),
  /** Send this id to request the next page. Missing on the last page. */
  lastProductId: int,
}) {}
