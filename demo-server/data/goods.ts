// What the made-up company sells, as drawings of 96 by 96 points: flat colours, one weight of line, room at the edges.

/** Each with the darker tone of its outline. */
const colours = {
  green: ['#8fce83', '#2f7a48'],
  dark: ['#57a56a', '#235c39'],
  lime: ['#cfe59c', '#6d9340'],
  white: ['#ffffff', '#8a9c98'],
  cream: ['#fdf0cf', '#b18e4f'],
  yellow: ['#ffdc66', '#b8860f'],
  orange: ['#ffb067', '#c0601b'],
  red: ['#f57f72', '#a83431'],
  pink: ['#fbc3c4', '#bb5863'],
  purple: ['#ad8fd8', '#5d4093'],
  brown: ['#cfa377', '#7b5233'],
  blue: ['#a5cdec', '#376f9d'],
  grey: ['#ccd8df', '#5c7382'],
  black: ['#6b6877', '#33313d'],
};

type Colour = keyof typeof colours;

export const drawingStyle = [
  'path{stroke-linejoin:round;stroke-linecap:round}',
  ...Object.entries(colours).map(([name, [fill, line]]) => `.${name}{fill:${fill};stroke:${line}}`),
  '.line{fill:none}',
  '.shine{fill:none;stroke:#fff;stroke-opacity:.65}',
  '.eye{stroke:#33313d;stroke-width:5}',
].join('');

/** One path in each line: its colour, then its way. */
const draw = (paths: string) => paths.trim().replace(/^ *([a-z ]+) (M.+)$/gm, '<path class="$1" d="$2"/>');

const changed = (transform: string, drawing: string) => `<g transform="${transform}">${drawing}</g>`;
const turned = (angle: number, drawing: string) => changed(`rotate(${angle} 48 48)`, drawing);
const mirrored = (drawing: string) => drawing + changed('matrix(-1 0 0 1 96 0)', drawing);

/** Moved and made smaller or larger, with lines as thick as ever. */
export const placed = (x: number, y: number, scale: number, drawing: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale})" stroke-width="${3 / scale}">${drawing}</g>`;

const ball = 'M20 52a28 28 0 1 0 56 0a28 28 0 1 0-56 0z';

const stemAndLeaf = draw(`
  brown line M48 27C48 21 46 17 43 14
  green M49 24C52 13 62 9 72 11C71 21 61 27 49 24z`);

const bunch = (stalks: Colour) =>
  mirrored(draw('green M46 58C32 58 18 46 18 30C18 18 32 14 40 24C46 32 47 46 46 58z')) +
  draw(`
    green M48 58C36 46 34 22 48 11C62 22 60 46 48 58z
    ${stalks} line M48 26V86M32 34L46 56M64 34L50 56M46 56C44 70 40 78 36 84M50 56C52 70 56 78 60 84
    cream M38 64H58V72H38z`);

const rootLeaves =
  mirrored(draw('green M47 32C34 30 28 20 29 10C40 11 47 20 47 32z')) +
  draw('green M48 32C41 24 41 12 48 5C55 12 55 24 48 32z');

const root = (colour: Colour) =>
  turned(
    38,
    rootLeaves +
      draw(`
        ${colour} M33 40C33 28 63 28 63 40C63 58 54 78 48 91C42 78 33 58 33 40z
        ${colour} line M35 49h9M61 56h-8M41 66h6`),
  );

const pod = draw(`
  green M42 26C36 44 38 68 48 86C58 68 60 44 54 26z
  green line M48 36V70
  dark M40 28C40 20 44 20 45 18V9H51V18C52 20 56 20 56 28z`);

const mushroom = (colour: Colour) =>
  draw(`
    cream M38 52C40 64 37 74 35 80C40 85 56 85 61 80C59 74 56 64 58 52z
    ${colour} M12 50C12 30 28 16 48 16C68 16 84 30 84 50C84 58 12 58 12 50z
    shine M24 42C26 34 32 29 38 26`);

const thickMushroom = draw(`
  cream M14 22C14 34 4 50 6 62C8 70 32 70 34 62C36 50 26 34 26 22z
  brown M4 22C4 10 12 4 20 4C28 4 36 10 36 22C36 27 4 27 4 22z`);

const citrus = (colour: Colour) =>
  draw(`
    ${colour} ${ball}
    shine M29 52C29 44 33 39 39 36`) + stemAndLeaf;

const lychee = draw(`
  red ${ball}
  red line M37 38h0M48 35h0M59 38h0M31 49h0M42 47h0M54 47h0M65 49h0M31 61h0M42 59h0M54 59h0M65 61h0M37 70h0M48 72h0M59 70h0`);

const fish = (colour: Colour, marks = '') =>
  draw(`
    ${colour} M68 48L87 32C83 43 83 53 87 64z
    ${colour} M38 31C44 18 56 20 62 32zM42 64C46 76 54 76 57 64z
    ${colour} M9 50C19 30 44 24 58 34C66 40 70 44 74 48C70 52 66 58 58 63C44 72 20 68 9 50z
    ${colour} line M32 37C38 44 38 55 32 62${marks}
    eye M21 46h0`);

const bird = (colour: Colour) =>
  draw(`
    ${colour} M14 54C14 34 32 24 50 26C70 28 84 42 82 58C80 74 64 80 46 80C28 80 14 72 14 54z
    ${colour} line M24 46C28 40 34 36 40 35
    white M34 70C28 66 22 72 26 76C22 80 28 86 34 80L46 75L41 68z
    ${colour} M50 56C54 44 68 42 74 50C80 58 74 68 64 68L46 77L39 69z`);

const steak = (colour: Colour) =>
  draw(`
    cream M14 44C13 23 37 13 57 18C77 23 88 40 82 56C78 67 66 65 58 73C48 82 33 81 25 72C18 64 14 56 14 44z
    ${colour} M20 48C20 34 38 26 55 30C70 34 80 44 76 53C72 60 61 59 53 67C45 74 35 73 29 67C23 61 20 55 20 48z
    white M52 44a7 6 0 1 0 14 0a7 6 0 1 0-14 0z
    shine M30 48C35 43 39 48 44 43M35 60C40 55 44 60 49 55`);

const block = (colour: Colour) =>
  draw(`
    ${colour} M12 38L52 22L86 35L46 52z
    ${colour} M12 38L46 52V80L12 64zM86 35L46 52V80L86 62z`);

const noodles = (colour: Colour) =>
  draw(`
    ${colour} M14 50C14 30 30 22 48 22C66 22 82 30 82 50z
    ${colour} line M26 50C26 38 36 33 48 33C60 33 70 38 70 50M38 50C38 45 42 43 48 43C54 43 58 45 58 50
    blue M10 50H86C86 66 74 76 64 78V83H32V78C22 76 10 66 10 50z`);

const bottle = (colour: Colour) =>
  draw(`
    ${colour} M40 16H56V28C56 37 67 40 67 51V80C67 84 65 87 61 87H35C31 87 29 84 29 80V51C29 40 40 37 40 28z
    white M29 54H67V74H29z
    ${colour} M37 9H59V18H37z`);

const carton = (colour: Colour) =>
  draw(`
    ${colour} M26 36L35 19H61L70 36z
    white M26 36H70V87H26z
    ${colour} M26 54H70V75H26z
    ${colour} M35 9H61V19H35z`);

const jar = (colour: Colour) =>
  draw(`
    white M28 28H68C74 34 76 38 76 46V78C76 84 74 86 68 86H28C22 86 20 84 20 78V46C20 38 22 34 28 28z
    ${colour} M20 48H76V78C76 84 74 86 68 86H28C22 86 20 84 20 78z
    cream M33 57H63V75H33z
    brown M26 13H70V28H26z`);

const sack = (colour: Colour) =>
  draw(`
    ${colour} M24 34C26 20 36 13 48 13C60 13 70 20 72 34z
    ${colour} line M38 25h0M48 21h0M57 26h0
    cream M22 34H74C74 44 82 54 82 68C82 82 76 87 66 87H30C20 87 14 82 14 68C14 54 22 44 22 34z
    cream M18 30H78V41H18z
    ${colour} M36 64a12 10 0 1 0 24 0a12 10 0 1 0-24 0z`);

const tin = (colour: Colour) =>
  draw(`
    ${colour} M24 28H72V80C72 88 24 88 24 80z
    cream M24 44H72V70H24z
    ${colour} M20 18C20 9 76 9 76 18V29C76 34 20 34 20 29z
    green M38 62C37 52 46 48 58 50C58 60 49 66 38 62z`);

const grass = draw('lime M42 88C40 74 42 60 44 44L38 8L48 24L58 10L52 44C54 60 56 74 54 88z');

const pillow = draw(`
  cream M14 14L24 18L36 14L48 18L60 14L72 18L82 14L78 24L82 36L78 48L82 60L78 72L82 82L72 78L60 82L48 78L36 82L24 78L14 82L18 72L14 60L18 48L14 36L18 24z
  cream line M32 32H64V64H32z`);

export const goods = {
  pakChoi:
    mirrored(draw('green M45 50C28 50 14 40 16 26C18 14 36 14 42 26C45 34 46 42 45 50z')) +
    draw(`
      green M48 54C34 44 34 20 48 10C62 20 62 44 48 54z
      white M41 42C41 56 27 58 27 70C27 80 38 85 48 85C58 85 69 80 69 70C69 58 55 56 55 42C53 36 43 36 41 42z
      white line M48 50V70M38 62C36 68 37 72 40 76M58 62C60 68 59 72 56 76`),
  chard: bunch('red'),
  lettuce: draw(`
    green M48 86C28 86 16 70 20 56C14 50 18 40 24 38C22 28 30 22 36 24C38 14 44 10 48 10C52 10 58 14 60 24C66 22 74 28 72 38C78 40 82 50 76 56C80 70 68 86 48 86z
    lime M48 86C36 80 32 66 36 54C34 44 40 34 48 30C56 34 62 44 60 54C64 66 60 80 48 86z
    lime line M48 46V84M48 60L41 54M48 60L55 54`),
  spinach: bunch('green'),
  carrot: root('orange'),
  daikon: root('white'),
  parsnip: root('cream'),
  salsify: root('black'),
  yam: turned(
    40,
    draw(`
      purple M48 8C62 14 68 30 66 50C64 68 56 82 48 88C40 82 32 68 30 50C28 30 34 14 48 8z
      purple line M40 28h7M56 40h-7M40 56h6M54 66h-6`),
  ),
  taro: draw(`
    brown M48 14C54 20 78 30 78 56C78 74 64 84 48 84C32 84 18 74 18 56C18 30 42 20 48 14z
    brown line M30 38C40 44 56 44 66 38M21 54C36 62 60 62 75 54M27 70C40 76 56 76 69 70`),
  beet:
    rootLeaves +
    draw(`
      purple M22 54C22 38 36 32 48 32C60 32 74 38 74 54C74 68 58 76 48 90C38 76 22 68 22 54z
      shine M31 54C31 47 35 43 40 41`),
  lotusRoot:
    draw(`
      cream M15 48a33 33 0 1 0 66 0a33 33 0 1 0-66 0z
      brown M45 48a3 3 0 1 0 6 0a3 3 0 1 0-6 0z`) +
    [0, 1, 2, 3, 4, 5, 6]
      .map((hole) => turned((hole * 360) / 7, draw('brown M48 22C54 22 54 34 48 36C42 34 42 22 48 22z')))
      .join(''),
  tomato: draw(`
    red M18 54C18 38 32 30 48 32C64 30 78 38 78 54C78 72 64 82 48 82C32 82 18 72 18 54z
    green M48 33C42 42 36 43 30 42C33 36 38 32 44 31C44 26 45 21 47 17L52 18C51 22 51 27 52 31C58 32 63 36 66 42C60 43 54 42 48 33z
    shine M27 56C27 50 29 47 33 45`),
  aubergine: turned(
    40,
    draw(`
      purple M36 34C36 46 26 54 26 68C26 82 36 90 48 90C60 90 70 82 70 68C70 54 60 46 60 34C60 24 36 24 36 34z
      green M33 38C35 26 40 22 46 20V8H52V20C58 22 61 26 63 38L55 33L48 40L41 33z
      shine M35 70C35 63 38 59 40 55`),
  ),
  okra: turned(-24, placed(-15, 0, 1, pod)) + turned(24, placed(15, 0, 1, pod)),
  pumpkin: draw(`
    orange M48 34C36 26 12 32 12 56C12 78 34 86 48 80C62 86 84 78 84 56C84 32 60 26 48 34z
    orange line M38 34C26 44 26 70 38 81M58 34C70 44 70 70 58 81
    dark M43 35C44 26 42 20 38 16L46 12C52 18 53 26 53 35z`),
  cucumber: turned(
    45,
    draw(`
      dark M34 24C34 6 62 6 62 24V72C62 90 34 90 34 72z
      shine M42 26V42M42 52V56M54 44V66`),
  ),
  shiitake: mushroom('brown') + draw('shine M48 24V34M43 29H53M64 32V42M59 37H69'),
  porcini: mushroom('brown'),
  kingOyster: placed(10, 12, 1, thickMushroom) + placed(46, 18, 1, thickMushroom),
  chanterelle: draw(`
    yellow M14 28C10 18 24 14 30 18C38 10 58 10 66 18C72 14 86 18 82 28C78 44 62 52 60 84C56 88 40 88 36 84C34 52 18 44 14 28z
    yellow line M28 34C36 42 41 50 42 60M48 32V60M68 34C60 42 55 50 54 60`),
  truffle: draw(`
    black M20 46C18 34 28 26 38 28C44 18 60 18 66 28C78 28 82 42 78 52C84 64 74 78 62 76C54 84 38 84 34 76C20 78 12 62 20 46z
    shine M30 44C30 40 33 37 37 37M48 30h4M62 42C66 44 67 48 66 51M40 58C43 62 48 62 51 59M60 66h0M30 60h0`),
  enoki:
    mirrored(
      draw(`
        cream M37 88L23 30H30L43 88z
        cream M17 31a9 8 0 0 1 18 0z`),
    ) +
    draw(`
      cream M44 88V22H52V88z
      cream M38 23a10 9 0 0 1 20 0z
      green M31 62H65V75H31z`),
  mandarin: citrus('orange'),
  yuzu: citrus('yellow'),
  apple:
    draw(`
      red M48 32C42 26 18 26 18 50C18 68 32 84 40 84C44 84 45 82 48 82C51 82 52 84 56 84C64 84 78 68 78 50C78 26 54 26 48 32z
      shine M27 52C27 45 29 41 33 39`) + stemAndLeaf,
  pear:
    draw(`
      lime M48 24C60 24 62 34 64 44C66 52 76 56 76 68C76 80 64 86 48 86C32 86 20 80 20 68C20 56 30 52 32 44C34 34 36 24 48 24z
      shine M30 68C30 63 33 60 36 57`) + stemAndLeaf,
  salak: draw(`
    brown M48 12C54 26 78 38 78 60C78 76 64 84 48 84C32 84 18 76 18 60C18 38 42 26 48 12z
    brown line M40 34L48 42L56 34M30 48L39 56L48 48L57 56L66 48M28 64L38 72L48 64L58 72L68 64`),
  lychee:
    draw('brown line M29 40C32 28 38 20 48 14C58 20 64 28 67 40') +
    placed(-8, 18, 0.76, lychee) +
    placed(31, 18, 0.76, lychee) +
    draw('green M48 15C56 7 69 7 78 13C69 22 56 23 48 15z'),
  dragonFruit: draw(`
    green M32 36C22 28 20 19 22 10C31 13 36 19 39 26C38 18 42 11 48 6C54 11 58 18 57 26C60 19 65 13 74 10C76 19 74 28 64 36z
    pink M48 24C68 24 80 38 80 56C80 74 66 87 48 87C30 87 16 74 16 56C16 38 28 24 48 24z
    white M48 35C62 35 70 45 70 57C70 69 61 77 48 77C35 77 26 69 26 57C26 45 34 35 48 35z
    black line M41 47h0M54 45h0M36 58h0M48 56h0M60 57h0M43 67h0M55 67h0`),
  mango:
    draw(`
      orange M22 36C34 18 62 18 76 36C88 52 84 72 68 80C54 86 42 80 32 74C16 66 12 50 22 36z
      shine M25 53C25 45 29 40 34 36`) +
    draw(`
      brown line M42 23V13
      green M43 20C48 9 59 6 69 9C65 18 54 23 43 20z`),
  seaBass: fish('grey'),
  mackerel: fish('blue', 'M42 30L46 38M51 32L55 40'),
  trout: fish('brown'),
  char: fish('orange', 'M44 42h0M52 50h0M44 56h0'),
  seaBream: fish('pink'),
  prawn: draw(`
    orange line M22 32C12 28 10 20 12 12M24 30C20 22 22 16 26 12
    orange M56 82L44 77L42 90L56 84z
    orange M24 30C48 18 78 30 80 56C80 72 70 82 56 84C62 76 62 66 54 60C44 54 30 54 22 44C18 38 18 32 24 30z
    orange line M42 26C40 36 40 46 44 55M58 31C54 40 52 48 55 60M73 42C66 46 62 52 60 66
    eye M31 38h0`),
  clam: draw(`
    cream M38 76H58L55 87H41z
    cream M48 80C38 80 14 66 12 46C12 28 30 18 48 18C66 18 84 28 84 46C82 66 58 80 48 80z
    cream line M48 78V32M44 78L30 36M52 78L66 36M40 76L21 49M56 76L75 49`),
  squid: draw(`
    pink line M36 58C30 66 34 76 27 86M44 60C41 70 45 78 41 88M52 60C55 70 51 78 55 88M60 58C66 66 62 76 69 86
    pink M48 7L72 27L62 35M48 7L24 27L34 35
    pink M48 7C58 18 64 32 64 56C58 63 38 63 32 56C32 32 38 18 48 7z
    eye M42 51h0M54 51h0`),
  chicken: bird('cream'),
  quail: bird('brown'),
  porkBelly:
    block('red') +
    draw(`
      cream M12 43L46 57L86 40V45L46 63L12 49zM12 55L46 70L86 52V57L46 76L12 60z
      red line M12 38V64L46 80L86 62V35M46 52V80`),
  steak: steak('red'),
  wagyu: steak('pink'),
  leg: turned(
    40,
    draw(`
      white M44 60V78C36 78 36 88 43 88C45 92 51 92 53 88C60 88 60 78 52 78V60z
      brown M48 8C66 8 74 24 70 42C67 56 58 66 48 66C38 66 29 56 26 42C22 24 30 8 48 8z
      shine M36 38C34 30 36 24 40 20`),
  ),
  eggs:
    mirrored(draw('cream M16 56C16 40 24 28 32 28C40 28 48 40 48 56z')) +
    draw(`
      cream M32 58C32 40 40 25 48 25C56 25 64 40 64 58z
      brown M10 54H86L80 77C79 80 78 81 75 81H21C18 81 17 80 16 77z`),
  duckEggs:
    mirrored(draw('blue M16 56C16 40 24 28 32 28C40 28 48 40 48 56z')) +
    draw(`
      blue M32 58C32 40 40 25 48 25C56 25 64 40 64 58z
      brown M10 54H86L80 77C79 80 78 81 75 81H21C18 81 17 80 16 77z`),
  cheese: draw(`
    yellow M12 46L60 18C74 20 84 32 84 46z
    yellow M12 46H84V78H12z
    brown M26 62a6 6 0 1 0 12 0a6 6 0 1 0-12 0zM52 67a4 4 0 1 0 8 0a4 4 0 1 0-8 0zM67 57a3 3 0 1 0 6 0a3 3 0 1 0-6 0z`),
  cream: carton('blue'),
  quark: draw(`
    white M18 34H78L72 80C72 84 70 86 66 86H30C26 86 24 84 24 80z
    blue M20 48H76L73 70H23z
    blue M13 23H83V35H13z`),
  mozzarella: draw(`
    white M18 46a22 22 0 1 0 44 0a22 22 0 1 0-44 0z
    white M36 58a22 22 0 1 0 44 0a22 22 0 1 0-44 0z
    green M24 76C24 64 34 60 46 62C46 74 36 82 24 76z`),
  tofu: block('white'),
  tempeh:
    block('cream') +
    draw(
      'brown line M30 37h0M44 32h0M44 43h0M57 37h0M68 34h0M22 50v0M34 56v0M24 60v0M37 67v0M56 56v0M68 51v0M60 67v0M76 58v0',
    ),
  udon: noodles('white'),
  eggNoodles: noodles('yellow'),
  soba: noodles('brown'),
  maultaschen: placed(0, 0, 0.66, pillow) + placed(32, 32, 0.66, pillow),
  coriander:
    mirrored(
      draw('green M44 52C36 58 26 56 24 48C14 48 10 38 16 32C14 22 24 16 32 22C42 20 46 30 42 36C48 40 48 48 44 52z'),
    ) +
    draw(`
      green M48 46C40 46 34 38 38 30C32 22 38 12 48 10C58 12 64 22 58 30C62 38 56 46 48 46z
      green line M48 28V86M30 38L47 62M66 38L49 62M47 62C46 72 42 80 37 85M49 62C50 72 54 80 59 85
      cream M38 64H58V72H38z`),
  basil:
    mirrored(draw('green M48 50C38 36 22 33 10 41C17 55 34 60 48 50zM48 74C40 62 28 59 17 65C23 78 38 82 48 74z')) +
    draw(`
      green M48 46C35 36 35 18 48 8C61 18 61 36 48 46z
      green line M48 26V90`),
  shiso: draw(`
    green M48 8L56 16L64 18L68 28L76 34L76 46L78 54L70 62L62 70L48 76L34 70L26 62L18 54L20 46L20 34L28 28L32 18L40 16z
    green line M48 22V90M48 44L35 34M48 44L61 34M48 60L32 50M48 60L64 50`),
  limeLeaf: turned(
    35,
    draw(`
      dark M48 8C66 20 64 40 48 48C32 40 30 20 48 8z
      dark M48 48C64 56 64 72 48 82C32 72 32 56 48 48z
      dark line M48 20V91`),
  ),
  chives: draw(`
    green line M42 87L20 18M45 87L33 10M48 87V15M51 87L63 10M54 87L76 18
    cream M33 58H63V68H33z`),
  lemongrass: turned(-18, grass) + turned(18, grass) + grass,
  saffron: jar('red'),
  pepper: jar('brown'),
  rice: sack('white'),
  lentils: sack('orange'),
  darkGrain: sack('black'),
  tea: tin('green'),
  roastedTea: tin('brown'),
  juice: bottle('orange'),
  lemonade: bottle('blue'),
  water: bottle('white'),
  kombucha: bottle('brown'),
  soyMilk: carton('lime'),
};

export type Good = keyof typeof goods;
