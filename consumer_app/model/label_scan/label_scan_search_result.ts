import { jsonModel, record, sparseList, text } from '../../shared/json_model';

/** A wine label that the recognition service has found on a photo. */
class LabelScanProduct extends jsonModel({ name: text }) {
  /**
   * The `urlString` of the wine: the label's name without the number at its end. A wine with several labels has several
   * names, such as "rioja_1" and "rioja_2".
   */
  get formattedName(): string | undefined {
    return this.name?.replace(/_.*$/s, '');
  }
}

export class LabelScanResult extends jsonModel(
  { targetData: record(() => LabelScanProduct), targetId: text },
  (name) => (name === 'targetData' ? 'target_data' : 'target_id'),
) {}

/** The labels that the recognition service has found on a photo. */
export class LabelScanSearchResult extends jsonModel({
  results: sparseList(record(() => LabelScanResult)),
}) {
  /** Returns the first match for each wine, in the service's order. */
  get uniqueResults(): LabelScanResult[] | undefined {
    if (!this.results) return undefined;
    const matches = new Map<string, LabelScanResult>();
    for (const result of this.results) {
      const name = result?.targetData?.formattedName;
      if (result && name !== undefined && !matches.has(name)) matches.set(name, result);
    }
    return [...matches.values()];
  }
}
