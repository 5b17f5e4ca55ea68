/** The resolution of the camera's photos. */
export enum ResolutionPreset {
  low = 'ResolutionPreset.low',
  medium = 'ResolutionPreset.medium',
  high = 'ResolutionPreset.high',
  veryHigh = 'ResolutionPreset.veryHigh',
  ultraHigh = 'ResolutionPreset.ultraHigh',
  max = 'ResolutionPreset.max',
}
