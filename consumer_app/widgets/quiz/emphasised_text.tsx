import type { ComponentProps } from 'react';
import { fonts } from '../../app_theme_data';
import { AppText } from '../ui_library/text/app_text';

/** A text in which the words in braces stand out: "Do you like {Red Wine}?" */
export const EmphasisedText = ({
  children,
  color,
  role,
  style,
  ...heading
}: Omit<ComponentProps<typeof AppText>, 'children'> & {
  children: string;
  color: string | undefined;
}) => (
  <AppText role={role} style={style} {...heading}>
    {children.split(/[{}]/).map((words, index) =>
      index % 2 === 1 ? (
        <AppText
          key={index}
          role={role}
          style={[style, { color, fontFamily: fonts.montserratBold }]}
        >
          {words}
        </AppText>
      ) : (
        words
      ),
    )}
  </AppText>
);
