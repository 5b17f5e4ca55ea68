export const filmTexts = {
  play: 'Play film',
  pause: 'Pause film',
  fullScreen: 'Full screen',
  onVideoSite: 'Watch the film on YouTube',
  couldNotLaunch: 'Could not launch YouTube',
  couldNotOpen: 'Could not open YouTube video',
};
