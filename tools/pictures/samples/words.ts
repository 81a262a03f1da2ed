/*
 * Draws the learning cards: words shown by a motif, and letters, sounds and characters shown as
 * text. Two lists of words are merged into one, and a card's position in it picks its tint. The
 * small cards and the larger ones for reading aloud come from that same list, so a word keeps its
 * tint in both. Letters run through the same tints by a count of their own.
 */
import { plain } from '../scenery.ts';
import { text } from '../shapes.ts';
import { thing } from './cover.ts';
import { type Samples, sample } from './Sample.ts';

const SIZE = 72;

/**
 * Ground first, then ink. Word cards use the ground alone; letters use both.
 */
const tints = [
  ['#FFEFD0', '#E07F12'],
  ['#DDF2FF', '#2586C7'],
  ['#E2F6E0', '#37964A'],
  ['#EEE6FC', '#7A55C2'],
  ['#FFE4E9', '#CF4A68'],
] as const;

/** Words whose motif is called as they are. */
const NAMED =
  'ant bear banana bird bread bus cat chair chicken cloud coat cow dog door duck egg elephant eye fish fox frog goat ' +
  'horse house ice kite lemon lion monkey mountain mouse mouth panda pear pen pencil pig rabbit rainbow robot school ' +
  'ship star sun tiger tomato tooth train umbrella violin whale window wolf zebra';

/** All others, with what shows them. */
const OTHERS = `
apple red-apple
animal lion
arm flexed-biceps-light
afternoon sun-behind-small-cloud
bag backpack
ball soccer-ball
blue blue-circle
boat sailboat
book blue-book
boy boy-light
brother boy-light
cake shortcake
cap billed-cap
car automobile
class woman-teacher-light
clock alarm-clock
cold cold-face
cup teacup-without-handle
dad man-light
dance woman-dancing-light
desk desktop-computer
draw crayon
dream thought-balloon
ear ear-light
evening sunset
face slightly-smiling-face
family house-with-garden
farm tractor
father man-beard-light
flower tulip
foot foot-light
forest evergreen-tree
friend people-hugging
fruit grapes
garden sunflower
girl girl-light
grass herb
green green-circle
hair hair-pick
hand raised-hand-light
happy grinning-face-with-smiling-eyes
hat top-hat
head child-light
hello waving-hand-light
hill national-park
home house
honey honey-pot
hot hot-face
insect lady-beetle
jacket coat
juice beverage-box
jump kangaroo
kitchen cooking
lake swan
leaf maple-leaf
library books
lunch bento-box
map world-map
milk glass-of-milk
moon crescent-moon
morning sunrise
mother woman-light
music musical-notes
name name-badge
night night-with-stars
noodles steaming-bowl
nose nose-light
ocean water-wave
orange tangerine
paper page-facing-up
park playground-slide
picture framed-picture
plane airplane
plant potted-plant
play teddy-bear
queen princess-light
quiet shushing-face
rain cloud-with-rain
red red-circle
rice cooked-rice
river canoe
room couch-and-lamp
ruler straight-ruler
run running-shoe
sea tropical-fish
seed seedling
sheep ewe
shoe mans-shoe
sing microphone
sister girl-light
sky sun-behind-cloud
sleep sleeping-face
snow snowflake
soup pot-of-food
spring cherry-blossom
stone rock
story open-book
street bus-stop
summer beach-with-umbrella
swim goggles
table fork-and-knife-with-plate
tea teapot
teacher woman-teacher-light
toy yo-yo
tree deciduous-tree
vegetable broccoli
village houses
walk footprints
warm scarf
water droplet
wind wind-face
winter snowman
yellow yellow-circle
yogurt custard
zoo giraffe
boots womans-boot
puddle sweat-droplets
grandmother old-woman-light
butterfly butterfly
balloon balloon
carrot carrot`;

/**
 * A word from the first list is paired with itself; a line of the second already holds the word
 * and its motif. Adding a word shifts the tints of those after it.
 */
const motifs = [
  ...NAMED.split(' ').map((word) => [word, word]),
  ...OTHERS.trim()
    .split('\n')
    .map((line) => line.split(' ')),
] as [word: string, motif: string][];

/**
 * Filtering comes after the tints are chosen, so the index counts the full list: cat is number 6
 * and has the second tint at both sizes. Filtering first would recolour the large cards. The
 * sample is named by the word, not the motif, because several words share one, as boy and brother
 * do. The motif fills 70% with 15% left on each side.
 */
const drawWords = (size: number, isShown: (word: string) => boolean): Samples =>
  Object.fromEntries(
    motifs
      .map(([word, motif], index): [string, Samples[string]] => [
        word,
        sample(
          word,
          size,
          size,
          () => plain(size, size, tints[index % tints.length]![0]) + thing(motif, size * 0.15, size * 0.15, size * 0.7),
        ),
      ])
      .filter(([word]) => isShown(word)),
  );

/** What the words of the English cards mean. */
export const words = drawWords(SIZE, () => true);

/** The same large, beside a sentence to read aloud. */
const READ_ALOUD =
  'sun balloon apple sky cat rabbit elephant duck mother story lunch milk bread carrot rain umbrella snow'.split(' ');
/**
 * Cards come in the order of the full list, not of the sentence words above. A word missing from
 * that list is left out without an error.
 */
export const readAloud = drawWords(160, (word) => READ_ALOUD.includes(word));

const drawLetters = (letters: string, index: number) => {
  const [ground, ink] = tints[index % tints.length]!;
  // The more letters, the smaller the type: 50 for one, 42 for two, 32 for three and 25 beyond
  // that. Pairs with a wide m or w get 34, so 'Mm' and 'ow' are smaller than 'Aa'.
  const size = [50, /[mw]/i.test(letters) ? 34 : 42, 32][letters.length - 1] ?? 25;
  // The baseline lies 0.36 of the size below the middle, which centres the glyphs by eye: 54 for
  // size 50.
  return plain(SIZE, SIZE, ground) + text(letters, SIZE / 2, SIZE / 2 + size * 0.36, size, ink);
};

/**
 * Gives pairs such as 'Aa'. The samples below recognise them by this list and name them 'letter
 * A', while sounds and characters go by their own text.
 */
const ALPHABET = 'abcdefghijklmnopqrstuvwxyz'.split('').map((letter) => letter.toUpperCase() + letter);
/**
 * The index runs on from the alphabet, so 'ee' is number 26 and takes the second tint.
 */
const SOUNDS = ['ee', 'oo', 'sh', 'ch', 'ow', 'ar', 'or', 'ai', 'igh', 'ng', 'air', 'ir'];
/**
 * Splitting by the empty string cuts between UTF-16 units, which suits these characters; a rarer
 * one stored as two units would fall apart.
 */
const CHARACTERS = '日月水火山石田土木禾人口手足耳目傍小外'.split('');

/** Letters, groups of letters and characters to learn. */
export const letters: Samples = Object.fromEntries(
  [...ALPHABET, ...SOUNDS, ...CHARACTERS].map((each, index) => [
    each,
    sample(ALPHABET.includes(each) ? `letter ${each[0]}` : each, SIZE, SIZE, () => drawLetters(each, index)),
  ]),
);
