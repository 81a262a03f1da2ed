/**
 * Describes what one row of the pairing page shows and gathers it piece by piece. The builder
 * starts from defaults, its setters merge into one shared fields object, and build() turns the
 * result into a row whose own texts, colour and icon are readonly. Rows nest through children,
 * which stays undefined unless setChildren was called.
 */
interface BlePairingInfoFields {
  title: string;
  titleColor: string;
  /** The label of an action at the row's right end. */
  buttonRight: string;
  iconStyle: number;
}

/** One row of the pairing page: a device that was found, a step, or a line under a step. */
export class BlePairingInfo implements BlePairingInfoFields {
  static readonly TITLE_COLOR_NORMAL = '#26323F';
  static readonly TITLE_COLOR_ERROR = '#FF7575';
  static readonly TITLE_COLOR_SELECTED = '#FFAD10';

  static readonly ICON_STYLE_NORMAL = 0;
  static readonly ICON_STYLE_SUCCESS = 1;
  static readonly ICON_STYLE_RUNNING = 2;

  children?: BlePairingInfo[];

  constructor(
    readonly title: string,
    readonly titleColor: string,
    readonly buttonRight: string,
    readonly iconStyle: number,
  ) {}
}

export class BlePairingInfoBuilder {
  private readonly fields: BlePairingInfoFields = {
    title: '',
    titleColor: BlePairingInfo.TITLE_COLOR_NORMAL,
    buttonRight: '',
    iconStyle: BlePairingInfo.ICON_STYLE_NORMAL,
  };
  private children: BlePairingInfo[] | undefined;

  private set(fields: Partial<BlePairingInfoFields>): this {
    Object.assign(this.fields, fields);
    return this;
  }

  /**
   * Each setter overwrites what was set before, so the last call wins: a selected device that has
   * closed gets '#FFAD10' first and then '#FF7575', and shows the latter.
   */
  setTitle = (title: string): this => this.set({ title });
  setTitleColor = (titleColor: string): this => this.set({ titleColor });
  setButtonRight = (buttonRight: string): this => this.set({ buttonRight });
  setIconStyle = (iconStyle: number): this => this.set({ iconStyle });

  /**
   * Keeps the given array itself, so a later change to it also shows in rows already built.
   */
  setChildren(children: BlePairingInfo[]): this {
    this.children = children;
    return this;
  }

  build(): BlePairingInfo {
    const { title, titleColor, buttonRight, iconStyle } = this.fields;
    const info = new BlePairingInfo(title, titleColor, buttonRight, iconStyle);
    if (this.children) info.children = this.children;
    return info;
  }
}
