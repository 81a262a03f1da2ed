const PICTURES = [
  'subject_node_item_1.png',
  'subject_node_item_2.png',
  'subject_node_item_3.png',
  'subject_node_item_4.png',
] as const;

const COLORS = ['#F8CB17', '#B3E355', '#8DB0F8', '#C29EF4'];

/** The first items of a level have a colour each, all of them a picture. White words need one of the colours. */
export const itemLook = (index: number) => ({
  color: COLORS[index] ?? '#FFFFFF',
  isColoured: index < COLORS.length,
  picture: PICTURES[index % PICTURES.length]!,
});
