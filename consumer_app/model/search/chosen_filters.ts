import { Filter } from './filter';
import type { FilterValue } from './filter';

/**
 * The filters that the customer has selected. Changes replace a `Filter` instead of modifying it, so that a search in
 * flight isn't affected.
 */
export class ChosenFilters {
  /**
   * Counts all changes except `clear`. If the count has increased while a filter's page was open, the customer may
   * have changed that filter.
   */
  version = 0;
  private readonly byName: Map<string | undefined, Filter>;

  constructor(filters: readonly Filter[] = []) {
    this.byName = new Map(filters.map((filter) => [filter.filterName, filter]));
  }

  get all(): Filter[] {
    return [...this.byName.values()];
  }

  has({ filterName }: Filter): boolean {
    return this.byName.has(filterName);
  }

  valuesOf({ filterName }: Filter): readonly FilterValue[] {
    return this.byName.get(filterName)?.selectedValues ?? [];
  }

  isChosen(filter: Filter, { value }: FilterValue): boolean {
    return this.valuesOf(filter).some((chosen) => chosen.value === value);
  }

  choose(filter: Filter, selectedValues: readonly FilterValue[] = []): void {
    const chosen = Object.assign(new Filter(filter), { selectedValues });
    this.version += 1;
    this.byName.set(filter.filterName, chosen);
  }

  /** Selects a value of a filter, or deselects it. Returns true if the value is selected now. */
  toggle(filter: Filter, value: FilterValue): boolean {
    const wasChosen = this.isChosen(filter, value);
    const others = this.valuesOf(filter).filter((chosen) => chosen.value !== value.value);
    const values = wasChosen ? others : [...others, value];
    if (values.length > 0) this.choose(filter, values);
    else this.remove(filter);
    return !wasChosen;
  }

  remove({ filterName }: Filter): void {
    this.version += 1;
    this.byName.delete(filterName);
  }

  clear(): void {
    this.byName.clear();
  }
}
