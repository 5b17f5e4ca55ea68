import type { WallPost } from '../../model/wall_posts/wall_post';
import { RatingHearts } from '../rating/rating_hearts';
import { PostPhotos } from './post_photos';

/** What a post can have besides its text, on its wall and in its thread. */
export function PostExtras({ post: { id, imageMedia, productRating } }: { post: WallPost }) {
  const hearts = productRating?.sliderRating;
  return (
    <>
      {hearts !== undefined && <RatingHearts rating={hearts} />}
      {/* Lists use a card again for another post, whose row has not been moved. */}
      {imageMedia.length > 0 && <PostPhotos key={id} photos={imageMedia} />}
    </>
  );
}
