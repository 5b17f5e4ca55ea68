import { YoutubeVideoPlayer } from '../films/youtube_video_player';
import { videoIdOf } from '../films/video_id';

/** A film about who made something. Most have none. */
export const WinemakerVideo = ({ address = '' }: { address?: string | undefined }) =>
  address === '' ? null : <YoutubeVideoPlayer videoId={videoIdOf(address)} />;
