import { useNavigation } from '@react-navigation/native';
import { useEffect, useMemo, useRef, useState } from 'react';
import { StateStream } from '../../shared/state_stream';
import { useFocusNode } from '../ui_library/fields/form';
import type { FocusNode } from '../ui_library/fields/form';

export interface SearchInput {
  readonly field: FocusNode;
  /** A stream, so that a letter draws the field alone and not the page. */
  readonly text: StateStream<string>;
  /** What was typed when the customer last paused. */
  readonly query: string;
  readonly setQuery: (query: string) => void;
  /** Whether the customer is in the search bar, or in one of the lists that come with it. */
  readonly isFocusing: boolean;
  /** For the bar and for each of its lists. */
  readonly area: { readonly onFocus: () => void; readonly onBlur: () => void };
  /** Ends the typing, also where another page opens right after. */
  readonly leave: () => void;
}

/** What the customer types into a search bar. */
export function useSearchInput(initialText = ''): SearchInput {
  const field = useFocusNode();
  const navigation = useNavigation();
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [isFocusing, setIsFocusing] = useState(false);
  const [query, setQuery] = useState(initialText);
  const [text] = useState(() => {
    const stream = new StateStream<string>();
    stream.publish(initialText);
    return stream;
  });
  useEffect(() => () => clearTimeout(leaving.current), []);

  return useMemo(() => {
    const onFocus = () => {
      clearTimeout(leaving.current);
      setIsFocusing(true);
    };
    const onBlur = () => {
      clearTimeout(leaving.current);
      // The focus may only move on, from the field to a suggestion. Whoever opens a page above this one
      // finds all as it was.
      leaving.current = setTimeout(() => navigation.isFocused() && setIsFocusing(false));
    };
    const leave = () => {
      field.current?.blur();
      setIsFocusing(false);
    };
    return { field, text, query, setQuery, isFocusing, area: { onFocus, onBlur }, leave };
  }, [field, isFocusing, navigation, query, text]);
}
