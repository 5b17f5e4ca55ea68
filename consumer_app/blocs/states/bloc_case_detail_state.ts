import type { Case } from '../../model/product/case';
import { absent, blocState } from '../bloc_state';

export class CaseDetailState extends blocState({
  caseProduct: absent<Case>(),
  hasNetworkFailure: false,
}) {}
