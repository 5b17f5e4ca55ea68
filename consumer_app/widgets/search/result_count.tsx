import { useIsFocused } from '@react-navigation/native';
import type { SearchState } from '../../blocs/states/bloc_search_state';
import { FormatService } from '../../services/format_service';
import { strings } from '../../services/string_service';
import { searchTexts } from '../../strings/uk/search_texts';
import { fillCount } from '../../shared/fill';
import { Announcement } from '../ui_library/messages/announcement';

/** Announces the number of results to screen readers, unless another page covers the results. */
export function ResultCount({ state }: { state: SearchState | undefined }) {
  const isFocused = useIsFocused();
  return <Announcement text={isFocused ? textOf(state) : ''} />;
}

function textOf(state: SearchState | undefined): string {
  if (state?.noResults) return strings.shared.noResults;
  const total = state?.searchPageResult?.search?.totalResults;
  if (!total) return '';
  return fillCount(searchTexts.results, total, {
    count: FormatService.instance().formatNumber(total),
  });
}
