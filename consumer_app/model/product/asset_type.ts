/** Types of text that the content system has about a product, a case or a winemaker. */
export enum AssetType {
  product = 'AssetType.product',
  producer = 'AssetType.producer',
  productCase = 'AssetType.productCase',
  allergyAdvice = 'AssetType.allergyAdvice',
  allergyNutWarning = 'AssetType.allergyNutWarning',
  allergyEggWarning = 'AssetType.allergyEggWarning',
  allergyMilkWarning = 'AssetType.allergyMilkWarning',
  subscriptionCaseFrequency = 'AssetType.subscriptionCaseFrequency',
  subscriptionCasePrice = 'AssetType.subscriptionCasePrice',
  subscriptionCaseQuantity = 'AssetType.subscriptionCaseQuantity',
  subscriptionCaseNextDueDate = 'AssetType.subscriptionCaseNextDueDate',
  subscriptionCaseFreeBottle = 'AssetType.subscriptionCaseFreeBottle',
  subscriptionCaseFreeDelivery = 'AssetType.subscriptionCaseFreeDelivery',
  subscriptionCaseType = 'AssetType.subscriptionCaseType',
}

export const assetNames: Record<AssetType, string> = {
  [AssetType.product]: 'whatWeThink',
  [AssetType.producer]: 'quotePanel',
  [AssetType.productCase]: 'whatWeSay',
  [AssetType.allergyAdvice]: 'allergyAdvice',
  [AssetType.allergyNutWarning]: 'nuts',
  [AssetType.allergyEggWarning]: 'egg',
  [AssetType.allergyMilkWarning]: 'milk',
  [AssetType.subscriptionCaseFrequency]: 'subscriptionCaseFrequency',
  [AssetType.subscriptionCasePrice]: 'subscriptionCasePrice',
  [AssetType.subscriptionCaseQuantity]: 'subscriptionCaseQuantity',
  [AssetType.subscriptionCaseNextDueDate]: 'subscriptionCaseNextDueDate',
  [AssetType.subscriptionCaseFreeBottle]: 'subscriptionCaseFreeBottle',
  [AssetType.subscriptionCaseFreeDelivery]: 'subscriptionCaseFreeDelivery',
  [AssetType.subscriptionCaseType]: 'subscriptionCaseType',
};
