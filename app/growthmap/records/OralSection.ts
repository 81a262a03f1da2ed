import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

/** One sentence of an exercise, as its package describes it. */
export class OralSection extends Entity {
  uid: Id = 0;
  /** What the child reads aloud. */
  text = '';
  /** Tells the scorer what kind of text it is. */
  type: number | string = '';
  translate = '';
  /** In the package. */
  imgKeyUrl = '';
  audioUrl = '';
  /** The latest score of the child. */
  overall = 0;

  /** A package names its files from its own directory on. */
  static inDirectory(directory: string, sections: readonly object[] | null | undefined): OralSection[] {
    const locate = (file: string) => file && `${directory}${file.startsWith('/') ? '' : '/'}${file}`;
    return OralSection.entitysWithArray(sections).map((section) =>
      OralSection.copy(section, { imgKeyUrl: locate(section.imgKeyUrl), audioUrl: locate(section.audioUrl) }),
    );
  }
}
