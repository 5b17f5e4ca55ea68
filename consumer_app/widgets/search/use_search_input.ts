import { useNavigation } from '@react-navigation/native';
import { useContext, useEffect, useMemo, useRef, useState } from 'react';
import type { RefObject } from 'react';
import type { TextInputInstance } from 'react-native';
import { canSuggestFor, isContinued } from '../../blocs/search/suggestions_loader';
import { StateStream } from '../../shared/state_stream';
import { TabHiddenContext } from '../navigation/tab_hidden_context';

export interface SearchInput {
  readonly field: RefObject<TextInputInstance | null>;
  /** A stream, so that a letter draws the field alone and not the page. */
  readonly text: StateStream<string>;
  /** What was typed when the customer last paused. */
  readonly query: string;
  /** To be called with each letter: `then` runs once the customer pauses. */
  readonly awaitPause: (then: (text: string) => void) => void;
  /** Shows a text at once, in the place of what is being typed. */
  readonly fill: (text: string) => void;
  /** Whether the customer has begun in the field, and is still there or in one of its lists. */
  readonly isFocusing: boolean;
  readonly enter: () => void;
  /**
   * Ends the typing, also where another page opens right after, or where a button goes with its press: browsers
   * don't tell of a focus that is lost with it.
   */
  readonly leave: () => void;
  /** For the bar and for each of its lists. */
  readonly area: { readonly onFocus: () => void; readonly onBlur: () => void };
}

const typingPause = 500;

/** What the customer types into a search bar. */
export function useSearchInput(initialText = ''): SearchInput {
  const field = useRef<TextInputInstance>(null);
  const navigation = useNavigation();
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [isFocusing, setIsFocusing] = useState(false);
  const [query, setQuery] = useState(initialText);
  // Nothing gives the focus back to whoever returns from another tab. Only suggestions are worth that.
  if (useContext(TabHiddenContext) && isFocusing && !canSuggestFor(query)) setIsFocusing(false);
  const [text] = useState(() => {
    const stream = new StateStream<string>();
    stream.publish(initialText);
    return stream;
  });
  useEffect(
    () => () => {
      clearTimeout(leaving.current);
      clearTimeout(pause.current);
    },
    [],
  );

  return useMemo(() => {
    const awaitPause = (then: (paused: string) => void) => {
      clearTimeout(pause.current);
      const { latest: typed = '' } = text;
      // Nobody shall tap what was suggested for other words.
      if (!isContinued(typed, query)) setQuery('');
      pause.current = setTimeout(() => {
        setQuery(typed);
        then(typed);
      }, typingPause);
    };
    const fill = (newText: string) => {
      clearTimeout(pause.current);
      text.publish(newText);
      setQuery(newText);
    };
    const onFocus = () => clearTimeout(leaving.current);
    const enter = () => {
      clearTimeout(leaving.current);
      setIsFocusing(true);
    };
    const leave = () => {
      clearTimeout(pause.current);
      field.current?.blur();
      setIsFocusing(false);
    };
    const onBlur = () => {
      clearTimeout(leaving.current);
      // The focus may only move on, from the field to a suggestion. Whoever opens a page above this one
      // finds all as it was.
      leaving.current = setTimeout(() => navigation.isFocused() && setIsFocusing(false));
    };
    const area = { onFocus, onBlur };
    return { field, text, query, awaitPause, fill, isFocusing, enter, leave, area };
  }, [field, isFocusing, navigation, query, text]);
}
