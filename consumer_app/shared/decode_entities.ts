import { decode } from 'html-entities';

/** Decodes HTML entities, such as "&amp;". Keeps "&region=uk" in a URL, although "&reg" is an entity, too. */
export const decodeEntities = (text: string): string => decode(text, { scope: 'attribute' });
