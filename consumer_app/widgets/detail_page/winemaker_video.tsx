import { YoutubeVideoPlayer } from '../films/youtube_video_player';
import { videoIdOf } from '../films/video_id';

/** A film about the producer. Renders nothing without a URL. */
export const WinemakerVideo = ({ address = '' }: { address?: string | undefined }) =>
  address === '' ? null : <YoutubeVideoPlayer videoId={videoIdOf(address)} />;
