import type { ComponentProps } from 'react';
import { fonts } from '../../app_theme_data';
import { AppText } from '../ui_library/text/app_text';

/** Emphasises the words in braces, such as in "Do you like {Red Wine}?". */
export const EmphasisedText = ({
  children,
  color,
  role,
  style,
  ...heading
}: Omit<ComponentProps<typeof AppText>, 'children'> & {
  children: string;
  /** One colour for all words in braces, or a list with one for each. */
  color: string | undefined | readonly (string | undefined)[];
}) => (
  <AppText role={role} style={style} {...heading}>
    {children.split(/[{}]/).map((words, index) =>
      index % 2 === 1 ? (
        <AppText
          key={index}
          role={role}
          style={[
            style,
            {
              color: typeof color === 'object' ? color[(index - 1) / 2] : color,
              fontFamily: fonts.montserratBold,
            },
          ]}
        >
          {words}
        </AppText>
      ) : (
        words
      ),
    )}
  </AppText>
);
