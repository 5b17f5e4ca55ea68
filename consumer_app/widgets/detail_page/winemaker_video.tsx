import { YoutubeVideoPlayer } from '../films/youtube_video_player';
import { videoIdOf } from '../films/video_id';

/** A film about the producer. Renders nothing without a URL. */
export const WinemakerVideo = ({ url = '' }: { url?: string | undefined }) =>
  url === '' ? null : <YoutubeVideoPlayer videoId={videoIdOf(url)} />;
