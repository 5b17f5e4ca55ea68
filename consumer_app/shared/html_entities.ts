import { decode } from 'html-entities';

/** Gives "&amp;" and its kind back as characters. "&region=uk" in a web address stays, though "&reg" is one. */
export const decodeEntities = (text: string): string => decode(text, { scope: 'attribute' });
