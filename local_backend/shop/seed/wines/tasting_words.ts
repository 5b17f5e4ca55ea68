interface StyleWords {
  colour: string;
  feels: readonly string[];
  serving: readonly string[];
  food: readonly string[];
}

/** Words for the generated texts, by wine style. */
export const styleWords: Record<string, StyleWords> = {
  'Fruity Red': {
    colour: 'red',
    feels: [
      'bright and juicy',
      'soft and easy-going',
      'light on its feet',
      'fresh and crunchy',
      'silky',
    ],
    serving: [
      'Twenty minutes in the fridge brings out the fruit.',
      'Pour it cool, in your biggest glasses.',
      'Straight from a cool larder, about 15°C.',
    ],
    food: [
      'charcuterie',
      'roast chicken',
      'mushroom risotto',
      'sausages and lentils',
      'tomato pasta',
    ],
  },
  'Smooth Red': {
    colour: 'red',
    feels: ['smooth and generous', 'velvety', 'mellow and warming', 'polished', 'round and supple'],
    serving: [
      'Room temperature, as long as the room is not too warm.',
      'Half an hour in a jug does it good.',
      'Serve at about 17°C and take your time.',
    ],
    food: ['roast lamb', 'hard cheese', 'slow-cooked ragù', 'beef pie', 'grilled aubergines'],
  },
  'Big Red': {
    colour: 'red',
    feels: [
      'big and bold',
      'dark and brooding',
      'rich and spicy',
      'full-bodied',
      'powerful but polished',
    ],
    serving: [
      'Open it an hour before dinner.',
      'Decant it if you can: it has a lot to say.',
      'Serve at about 18°C, in a large glass.',
    ],
    food: ['steak', 'barbecued ribs', 'venison stew', 'chilli', 'blue cheese burgers'],
  },
  'Crisp White': {
    colour: 'white',
    feels: ['crisp and clean', 'bone dry', 'brisk and salty', 'zesty', 'cool and precise'],
    serving: [
      'Well chilled, straight from the fridge door.',
      'Serve at about 8°C, ideally outdoors.',
      'Cold, in a small glass, topped up often.',
    ],
    food: ['oysters', 'grilled fish', 'goat’s cheese salad', 'fish and chips', 'prawns in garlic'],
  },
  'Fruity White': {
    colour: 'white',
    feels: ['fresh and fragrant', 'sun-filled', 'lively', 'mouth-watering', 'sunny'],
    serving: [
      'Chill it well and pour it as soon as you get home.',
      'Serve at about 9°C.',
      'Cold but not icy, so that the scent can get out.',
    ],
    food: ['Thai salads', 'sushi', 'asparagus', 'crab cakes', 'green curry'],
  },
  'Rich White': {
    colour: 'white',
    feels: ['rich and creamy', 'full and golden', 'generous', 'buttery but fresh', 'layered'],
    serving: [
      'Take it out of the fridge ten minutes early.',
      'Serve at about 12°C, in a red wine glass.',
      'Cool rather than cold.',
    ],
    food: ['lobster', 'roast pork', 'creamy fish pie', 'butternut squash', 'Comté'],
  },
  'Sweet White': {
    colour: 'white',
    feels: ['gently sweet', 'light and honeyed', 'sweet but sprightly', 'soft and perfumed'],
    serving: ['Serve it cold, on its own or with something spicy.', 'Well chilled, at about 7°C.'],
    food: ['spicy noodles', 'fruit tart', 'pork with apples', 'soft blue cheese'],
  },
  Rose: {
    colour: 'rosé',
    feels: ['pale and dry', 'fresh and summery', 'delicate', 'crisp and pink', 'thirst-quenching'],
    serving: [
      'Ice bucket, garden, friends.',
      'Serve at about 8°C.',
      'Cold, and more than you think.',
    ],
    food: ['salade niçoise', 'grilled prawns', 'pizza', 'a long picnic', 'salmon'],
  },
  Sparkling: {
    colour: 'fizz',
    feels: ['fine-bubbled', 'crisp and celebratory', 'creamy', 'lively', 'dry and elegant'],
    serving: [
      'Three hours in the fridge, and a thumb on the cork.',
      'Serve at about 7°C. A white wine glass beats a flute.',
    ],
    food: ['salty crisps', 'smoked salmon', 'fried chicken', 'good news', 'gougères'],
  },
  'Dessert & Fortified': {
    colour: 'wine',
    feels: ['rich and lingering', 'deep and warming', 'deep and intense', 'silky'],
    serving: [
      'A small glass, lightly chilled.',
      'Cool, after dinner. It keeps for weeks in the fridge door.',
    ],
    food: ['Stilton', 'salted almonds', 'vanilla ice cream', 'treacle tart'],
  },
};
