import { int, jsonModel, num, record, sparseList } from '../../shared/json_model';

class RecommendedProductListItem extends jsonModel({ productId: int, score: num }) {}

/** A page of what the customer should like, the best first. */
export class RecommendedProductsResponse extends jsonModel({
  recommendations: sparseList(record(() => RecommendedProductListItem)),
  /** Where the next page starts. The last one has none. */
  lastProductId: int,
}) {}
