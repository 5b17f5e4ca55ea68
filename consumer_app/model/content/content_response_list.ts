import { jsonModel, record, sparseList } from '../../shared/json_model';
import { ContentResponse } from './content_response';

export class ContentResponseList extends jsonModel({
  assortments: sparseList(record(() => ContentResponse)),
}) {}
