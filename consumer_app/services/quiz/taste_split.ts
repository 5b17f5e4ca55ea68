import { LikeThis } from '../../model/product/like_this';
import type { FlatProfile } from '../../model/wine_profile/flat_profile';
import { StylePreference } from '../../model/wine_profile/preferences';
import type { WineStyle } from '../../model/wine_profile/wine_style';
import { tasteSplitTexts as texts } from '../../strings/uk/quiz_results_texts';
import { fill } from '../../shared/fill';
import { WineStyleService } from '../wine_style_service';

/**
 * Describes wine styles that a case would contain, or styles that it would never contain. In `title` and `text`, the
 * names of styles are in braces.
 */
export interface SplitRow {
  readonly opinion: LikeThis;
  readonly styles: readonly WineStyle[];
  readonly title: string;
  readonly text: string;
}

export interface TasteSplit {
  readonly heading: string;
  readonly rows: readonly SplitRow[];
  /**
   * Set if the customer likes no style. The page adds a link to customer support to the end of `text`. `path` names the
   * page for analytics.
   */
  readonly help?: { readonly text: string; readonly path: string };
}

const namesOf = (styles: readonly WineStyle[]): string => {
  const names = styles.map((style) => `{${WineStyleService.buildStyleSpan(style).text}}`);
  const last = names.pop() ?? '';
  return names.length > 0 ? `${names.join(', ')} & ${last}` : last;
};

const rowAbout = (
  opinion: LikeThis,
  styles: readonly WineStyle[],
  { title, text }: { title: string; text: string },
): SplitRow => {
  const names = { styles: namesOf(styles) };
  return { opinion, styles, title: fill(title, names), text: fill(text, names) };
};

const likedRow = (
  styles: readonly WineStyle[],
  { title, one, several }: { title: string; one: string; several: string },
): SplitRow => {
  const text = styles.length === 1 ? one : several;
  return rowAbout(LikeThis.Like, styles.slice(0, 2), { title, text });
};

/** Describes which wines a case for this taste would contain, and which it would not. */
export function splitForTaste(taste: FlatProfile, name = ''): TasteSplit {
  const { hate, like, love, notSure } = StylePreference;
  const loved = taste.wineStylesWithPreference(love);
  const liked = taste.wineStylesWithPreference(like);
  const hated = taste.wineStylesWithPreference(hate);

  if (loved.length === 0 && liked.length === 0) {
    const isNotSure = taste.wineStylesWithPreference(notSure).length > 0;
    const { heading, text } = isNotSure ? texts.isNotSure : texts.hatesWine;
    const path = `wine_profile_quiz_results/${isNotSure ? 'unsure' : 'hate'}`;
    return { heading: fill(heading, { name }), rows: [], help: { text, path } };
  }
  const rows: SplitRow[] = [];
  if (loved.length === 0) {
    const { text, title } = texts.plenty;
    const plenty = { title, text: fill(text, { name }) };
    rows.push(rowAbout(LikeThis.Like, liked.slice(0, 3), plenty));
  } else {
    rows.push(likedRow(loved, texts.lots));
    if (liked.length > 0) rows.push(likedRow(liked, texts.aSmattering));
  }
  if (hated.length > 0) rows.push(rowAbout(LikeThis.Dislike, hated.slice(0, 1), texts.never));
  return { heading: texts.weWillSend, rows };
}
