import { jsonModel, record, sparseList } from '../shared/json_model';
import { CreditCard } from './cards/credit_card';

export class MyCardsResponse extends jsonModel({ cards: sparseList(record(() => CreditCard)) }) {}
