export interface IndexPath<Row> {
  section: number;
  row: number;
  rowData: Row;
}

export interface PlacedRow<Row> extends IndexPath<Row> {
  height: number;
  /** Only in columns: the place inside the line. */
  column?: number;
  top?: number;
}

/** What the platform's list draws as one of its rows. Its height is known before it is drawn. */
export interface Line<Row> {
  offset: number;
  height: number;
  /** The section whose header this is. */
  headerOf?: number;
  rows: PlacedRow<Row>[];
}

type RowHeight<Row> = (path: IndexPath<Row>) => number;

/** One line for each row, and one for the header of each section that has one. */
export function placeSections<Row>(
  sections: readonly { items: readonly Row[] }[],
  heightOf: RowHeight<Row>,
  sectionHeight?: (section: number) => number,
): Line<Row>[] {
  const lines: Line<Row>[] = [];
  let offset = 0;
  const add = (height: number, rows: PlacedRow<Row>[], headerOf?: number): void => {
    lines.push({ offset, height, rows, headerOf });
    offset += height;
  };
  sections.forEach(({ items }, section) => {
    if (sectionHeight) add(sectionHeight(section), [], section);
    items.forEach((rowData, row) => {
      const height = heightOf({ section, row, rowData });
      add(height, [{ section, row, rowData, height }]);
    });
  });
  return lines;
}

/**
 * Each row goes to the column that is shortest so far. Lines are as high as the highest row; a row belongs to the
 * line in which it begins and may reach into the next one.
 */
export function placeColumns<Row>(rows: readonly Row[], columns: number, heightOf: RowHeight<Row>): Line<Row>[] {
  const ends = Array.from({ length: columns }, () => 0);
  const placed = rows.map((rowData, row) => {
    const height = heightOf({ section: 0, row, rowData });
    const top = Math.min(...ends);
    const column = ends.indexOf(top);
    ends[column] = top + height;
    return { section: 0, row, rowData, height, column, top };
  });
  const lineHeight = Math.max(1, ...new Set(placed.map(({ height }) => height)));
  const end = Math.max(...ends);
  const lines: Line<Row>[] = Array.from({ length: Math.ceil(end / lineHeight) }, (_, index) => ({
    offset: index * lineHeight,
    height: Math.min(lineHeight, end - index * lineHeight),
    rows: [],
  }));
  for (const row of placed) {
    const line = lines[Math.floor(row.top / lineHeight)];
    line?.rows.push({ ...row, top: row.top - line.offset });
  }
  return lines;
}

/** A line whose rows stand where they stood is still the same one, and isn't drawn again. */
export function keepLine<Row>(before: Line<Row> | undefined, after: Line<Row>): Line<Row> {
  const isSame =
    before?.offset === after.offset &&
    before.height === after.height &&
    before.headerOf === after.headerOf &&
    before.rows.length === after.rows.length &&
    before.rows.every((row, index) => isSameRow(row, after.rows[index] as PlacedRow<Row>));
  return isSame ? before : after;
}

const isSameRow = <Row>(before: PlacedRow<Row>, after: PlacedRow<Row>): boolean =>
  (Object.keys(after) as (keyof PlacedRow<Row>)[]).every((name) => before[name] === after[name]);
