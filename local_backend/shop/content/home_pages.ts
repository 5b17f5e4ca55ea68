import { textPage } from './content_page.ts';
import type { ContentPages } from './content_page.ts';

const folder = 'images/content-images/app/home';

/** The content page for the home tab: its animation, and whether it has shelves. */
export const homePages: ContentPages = {
  'app-home-page-rules.html': (_, origin) =>
    textPage({
      showHomeShelves: 'true',
      animationPath: `${origin}/${folder}/animation.json`,
      animationTabletLandscapePath: `${origin}/${folder}/animation.gif`,
      animationHeight: '80',
      animationTabletLandscapeHeight: '160',
      animationFit: 'contain',
      animationTabletLandscapeFit: 'cover',
    }),
};
