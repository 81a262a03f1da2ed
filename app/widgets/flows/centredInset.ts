/** The `imageInset` that puts a guide's picture of this width in the middle of the page. */
export function centredInset(width: number): { left: number; right: number } {
  const beside = (G_WIN_WIDTH - width) / 2;
  return { left: beside, right: beside };
}
