import { readdirSync, readFileSync, statSync } from 'node:fs';
import { fileName, folder, indexSource, stillFileName } from './files.ts';
import { isMoving } from './picture.ts';
import { table } from './table.ts';

const files = readdirSync(folder).filter((file) => !file.endsWith('.ts'));

describe('the pictures of the app', () => {
  it('are those of the table, and the index knows each of them', () => {
    const wanted = Object.entries(table).flatMap(([name, picture]) =>
      isMoving(picture) ? [fileName(name, picture), stillFileName(name)] : [fileName(name, picture)],
    );
    expect(files.sort()).toEqual(wanted.sort());
    expect(readFileSync(`${folder}/index.ts`, 'utf8')).toBe(indexSource(table));
  });

  it('weigh at most 4 MB together', () => {
    const bytes = files.reduce((sum, file) => sum + statSync(`${folder}/${file}`).size, 0);
    expect(bytes).toBeLessThanOrEqual(4 * 1024 * 1024);
  });
});
