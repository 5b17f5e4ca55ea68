export enum ButtonType {
  primary = 'ButtonType.primary',
  secondary = 'ButtonType.secondary',
  icon = 'ButtonType.icon',
}

export enum ButtonSize {
  large = 'ButtonSize.large',
  medium = 'ButtonSize.medium',
  smallMedium = 'ButtonSize.smallMedium',
  small = 'ButtonSize.small',
  smallest = 'ButtonSize.smallest',
}

/** How the app confirms that a product was added to the basket. */
export enum ConfirmationType {
  snackBar = 'ConfirmationType.snackBar',
  topSheet = 'ConfirmationType.topSheet',
}
