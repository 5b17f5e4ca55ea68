import type { WallPost } from '../../model/wall_posts/wall_post';
import { RatingHearts } from '../rating/rating_hearts';
import { PostPhotos } from './post_photos';

/** The rating and the photos of a post, both on its wall and in its thread. */
export function PostExtras({ post: { id, imageMedia, productRating } }: { post: WallPost }) {
  const hearts = productRating?.sliderRating;
  return (
    <>
      {hearts !== undefined && <RatingHearts rating={hearts} />}
      {/* Lists reuse a card for another post. The key resets the row of photos. */}
      {imageMedia.length > 0 && <PostPhotos key={id} photos={imageMedia} />}
    </>
  );
}
