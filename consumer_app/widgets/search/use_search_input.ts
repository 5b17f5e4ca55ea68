import { useNavigation } from '@react-navigation/native';
import { useContext, useEffect, useMemo, useRef, useState } from 'react';
import type { RefObject } from 'react';
import type { TextInputInstance } from 'react-native';
import { canSuggestFor, isContinued } from '../../blocs/search/suggestions_loader';
import { StateStream } from '../../shared/state_stream';
import { TabHiddenContext } from '../navigation/tab_hidden_context';

export interface SearchInput {
  readonly field: RefObject<TextInputInstance | null>;
  /** The text in the field. A stream, so that typing renders only the field, and not the page. */
  readonly text: StateStream<string>;
  /** The text for which suggestions are shown. Follows `text` when the customer pauses typing. */
  readonly query: string;
  /** Debounces `onPause`: calls it when the customer pauses typing. Call this after each change of the text. */
  readonly debounce: (onPause: (text: string) => void) => void;
  /** Replaces the text immediately, without waiting for a pause. */
  readonly fill: (text: string) => void;
  /** True while the field or the lists below it have the focus. Can stay true while another page or tab is open. */
  readonly isFocusing: boolean;
  readonly onFieldFocus: () => void;
  /**
   * Blurs the field, and hides the lists below it. Call this when a search starts, or when a button that may have the
   * focus disappears: React reports no blur for a removed button.
   */
  readonly blur: () => void;
  /**
   * Focus handlers that keep `isFocusing` up to date. Pass them as props to the search bar, and to each list below it.
   */
  readonly focusHandlers: { readonly onFocus: () => void; readonly onBlur: () => void };
}

const typingPause = 500;

/** Manages the text and the focus of a search bar. */
export function useSearchInput(initialText = ''): SearchInput {
  const field = useRef<TextInputInstance>(null);
  const navigation = useNavigation();
  const blurTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const typingTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [isFocusing, setIsFocusing] = useState(false);
  const [query, setQuery] = useState(initialText);
  // Hide the recent searches when the customer opens another tab, because the field doesn't get the focus back. Keep
  // the suggestions for a typed text.
  if (useContext(TabHiddenContext) && isFocusing && !canSuggestFor(query)) setIsFocusing(false);
  const [text] = useState(() => {
    const stream = new StateStream<string>();
    stream.publish(initialText);
    return stream;
  });
  useEffect(
    () => () => {
      clearTimeout(blurTimer.current);
      clearTimeout(typingTimer.current);
    },
    [],
  );

  return useMemo(() => {
    const debounce = (onPause: (paused: string) => void) => {
      clearTimeout(typingTimer.current);
      const { latest: typed = '' } = text;
      // Hide the old suggestions immediately if the text is a different one. Keep them if the customer has only added
      // or deleted characters at the end.
      if (!isContinued(typed, query)) setQuery('');
      typingTimer.current = setTimeout(() => {
        setQuery(typed);
        onPause(typed);
      }, typingPause);
    };
    const fill = (newText: string) => {
      clearTimeout(typingTimer.current);
      text.publish(newText);
      setQuery(newText);
    };
    const onFocus = () => clearTimeout(blurTimer.current);
    const onFieldFocus = () => {
      clearTimeout(blurTimer.current);
      setIsFocusing(true);
    };
    const blur = () => {
      clearTimeout(typingTimer.current);
      field.current?.blur();
      setIsFocusing(false);
    };
    const onBlur = () => {
      clearTimeout(blurTimer.current);
      // Hide the lists below the field, unless another page has opened. If the focus has only moved into one of the
      // lists, `onFocus` cancels the timeout.
      blurTimer.current = setTimeout(() => navigation.isFocused() && setIsFocusing(false));
    };
    const focusHandlers = { onFocus, onBlur };
    return { field, text, query, debounce, fill, isFocusing, onFieldFocus, blur, focusHandlers };
  }, [field, isFocusing, navigation, query, text]);
}
