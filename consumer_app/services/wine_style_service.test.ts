import { WineStyle, WineStyleType } from '../model/wine_profile/wine_style';
import { styleDescription } from './style_description';
import { WineStyleService } from './wine_style_service';

const service = WineStyleService.instance();

test.each([
  [WineStyle.Rose, 'Rosé', 'Rosé', 'Rosés', 'Rosé'],
  [WineStyle.BigRed, 'Big Red', 'Big Reds', 'Big Reds', 'big reds'],
  [WineStyle.Sparkling, 'Sparkling', 'Sparkling Wines', 'Sparkling Wines', 'sparkling wines'],
  [WineStyle.NonWine, 'Other', 'Others', 'Others', 'others'],
])('returns the names of the style %s', (style, name, plural, pluralWithRose, lowerCase) => {
  expect([
    service.displayName(style),
    service.displayNamePlural(style, false),
    service.displayNamePlural(style, true),
    service.displayNameLowercasePlural(style),
  ]).toEqual([name, plural, pluralWithRose, lowerCase]);
});

test.each([
  ['Rose', WineStyle.Rose, 'Rosé'],
  ['Rosé', WineStyle.NonWine, 'Rosé'],
  ['Dessert & Fortified', WineStyle.DessertFortified, 'Dessert & Fortified'],
  ['Merlot', WineStyle.NonWine, 'Merlot'],
  ['constructor', WineStyle.NonWine, 'constructor'],
])('parses the back end’s style %s', (param, style, name) => {
  expect(service.styleFromParam(param)).toBe(style);
  expect(service.displayNameFromParam(param)).toBe(name);
});

test('returns no name without a style, and the style "NonWine" without a name', () => {
  expect(service.displayName(undefined)).toBeUndefined();
  expect(service.styleFromParam(undefined)).toBe(WineStyle.NonWine);
  expect(service.paramFromStyle(undefined)).toBe('');
  expect(service.paramFromStyle(WineStyle.NonWine)).toBe('Other');
  expect(service.paramFromStyleType(undefined)).toBe('');
  expect(service.paramFromStyleType(WineStyleType.AllWhitesText)).toBe('');
  expect(service.paramFromStyleType(WineStyleType.AllRoses)).toBe('Rose');
});

test('returns the name of a style with its colour', () => {
  expect(WineStyleService.buildStyleSpan(WineStyle.Rose)).toEqual({
    text: 'Rosés',
    color: '#E86D83',
  });
  expect(WineStyleService.buildStyleSpan(WineStyle.NonWine).color).toBeUndefined();
});

test('returns a general description of every wine style, and a different personal one for all but three', () => {
  const wines = Object.values(WineStyle).filter((style) => style !== WineStyle.NonWine);
  const general = wines.map((style) => styleDescription(style));
  const personal = wines.map((style) => styleDescription(style, { useGeneralDescription: false }));
  expect(new Set(general).size).toBe(wines.length);
  expect(wines.filter((_, index) => general[index] === personal[index])).toEqual([
    WineStyle.Sparkling,
    WineStyle.BigRed,
    WineStyle.DessertFortified,
  ]);
  expect(personal[wines.indexOf(WineStyle.RichWhite)]).toMatch(
    /^You like your whites big on flavour, with no apologies needed\. Chardonnay .+\n\nAlso look out/,
  );
});

test('logs a missing description', () => {
  const print = jest.spyOn(console, 'log').mockImplementation(() => {});
  expect(styleDescription(WineStyle.NonWine)).toBe('');
  expect(print).toHaveBeenLastCalledWith('Unknown style description');
  print.mockRestore();
});
