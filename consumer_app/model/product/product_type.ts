export enum ProductType {
  Wine = 'ProductType.Wine',
  Beer = 'ProductType.Beer',
  Case = 'ProductType.Case',
  Spirit = 'ProductType.Spirit',
  NonWine = 'ProductType.NonWine',
  Oil = 'ProductType.Oil',
}

const typesByName: ReadonlyMap<string | undefined, ProductType> = new Map([
  ['beer', ProductType.Beer],
  ['case', ProductType.Case],
  ['spirit', ProductType.Spirit],
  ['non wine', ProductType.NonWine],
  ['oil', ProductType.Oil],
]);

export const productTypeOf = (name: string | undefined): ProductType =>
  typesByName.get(name?.toLowerCase()) ?? ProductType.Wine;
