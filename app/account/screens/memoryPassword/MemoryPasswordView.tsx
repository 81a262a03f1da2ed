/*
 * Shows the current password or takes a new one, as a pattern drawn twice or as digits.
 * havePassword separates the two: takeStored sets it for a stored password, while reset and
 * enterNewPassword clear it and start an entry. handlePattern leads a pattern from the first
 * drawing (isModify) to the matching second one (isCorrect); digits go straight into the state.
 * canSave is derived from that state and feeds both the save button and newPassword, which the
 * controller reads when the user leaves. Saving itself is left to the controller: submit only
 * emits the entry.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PatternLock, type PatternStatus } from '@/domain/parentRules/PatternLock';
import { isPattern } from '@/domain/parentRules/patternNodes';
import { Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { TextField } from '@/widgets/basic/TextField';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { PASSWORD_TYPES, type PasswordType } from './passwordTypes';

interface MemoryPasswordEvents {
  onSubmitPassword: [password: string, type: PasswordType];
  onChangePasswordType: [];
  /** The user starts a new password over again. */
  onResetEntry: [];
  onReloadPress: [];
}

interface MemoryPasswordState {
  isInit: boolean;
  /** The stored one, or what has been entered so far. */
  password: string;
  /** The stored password is shown. */
  havePassword: boolean;
  passwordType: PasswordType;
  /** The user may choose another type. */
  showPasswordType: boolean;
  status: PatternStatus;
  /** A new pattern was drawn once and is to be drawn again. */
  isModify: boolean;
  /** The second drawing was the same. */
  isCorrect: boolean;
  /** Why the last drawing was refused, and the drawing, which stays for a moment. */
  hint: string;
  refused: string;
  hasFailed: boolean;
}

const SHORTEST_PATTERN = 4;
const WRONG_STAYS_MS = 800;
/** What stands above and below the pattern. */
const OTHER_HEIGHT = 340;

/**
 * Leaves out the type, the choice of type and the loading flags, so applying it restarts an entry
 * without touching them.
 */
const NEW_ENTRY = {
  password: '',
  havePassword: false,
  status: 'normal',
  isModify: false,
  isCorrect: false,
  hint: '',
  refused: '',
} as const;

export class MemoryPasswordView extends StatePageView<object, MemoryPasswordEvents, MemoryPasswordState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('密码');
  override hasIPhoneXBottom = true;
  override state: MemoryPasswordState = {
    ...NEW_ENTRY,
    isInit: false,
    passwordType: 'pt',
    showPasswordType: false,
    hasFailed: false,
  };

  private wrongTimer: ReturnType<typeof setTimeout> | undefined;
  /**
   * Tells a new entry that is still empty from a page where nothing was begun: both have an empty
   * password and no havePassword. A later load may replace the second, but not the first.
   */
  private hasReset = false;

  override componentWillUnmount(): void {
    // Otherwise a refusal just before leaving would call reloadData on a view that is gone.
    clearTimeout(this.wrongTimer);
  }

  /** What was entered before is gone: it was meant for what was stored then. */
  takeStored(stored: Pick<MemoryPasswordState, 'password' | 'passwordType' | 'showPasswordType'>): void {
    this.hasReset = false;
    // The order counts: `stored` overrides the empty password of NEW_ENTRY, and havePassword comes
    // last to override its false. An empty stored password thus opens the page as a new entry.
    this.reloadData({ ...NEW_ENTRY, ...stored, havePassword: stored.password !== '' });
  }

  /** The user has begun with a new one. */
  get isEntering(): boolean {
    const { havePassword, password } = this.state;
    return this.hasReset || (!havePassword && password !== '');
  }

  private get canSave(): boolean {
    const { havePassword, passwordType, password, isCorrect } = this.state;
    // One digit is enough here; the controller refuses fewer than four with a message. A pattern
    // counts only after the matching second drawing.
    return !havePassword && (passwordType === 'ps' ? password !== '' : isCorrect);
  }

  /** What can be saved; empty before that. */
  get newPassword(): string {
    return this.canSave ? this.state.password : '';
  }

  enterNewPassword(passwordType: PasswordType): void {
    this.hasReset = true;
    this.reloadData({ ...NEW_ENTRY, passwordType });
  }

  private readonly reset = (): void => {
    clearTimeout(this.wrongTimer);
    // Looks at the state before it is cleared: the message is for an entry that is started over,
    // while going from the stored password to a new one is silent.
    if (!this.state.havePassword) this.emit('onResetEntry');
    this.hasReset = true;
    this.reloadData(NEW_ENTRY);
  };

  /**
   * Short drawings are refused first, in either round. A refusal leaves password and isModify
   * alone, so the second round is repeated against the first drawing: after '0124', a '0125' is
   * refused and another '0124' is still right.
   */
  private readonly handlePattern = (pattern: string): void => {
    // A timer from a refusal 500 ms ago would have 300 ms left, and would then wipe the status of
    // this newer drawing.
    clearTimeout(this.wrongTimer);
    const { isModify, password } = this.state;
    if (pattern.length < SHORTEST_PATTERN) this.refuse(pattern, `至少连接${SHORTEST_PATTERN}个点，请重新绘制`);
    else if (!isModify) this.reloadData({ password: pattern, isModify: true, status: 'normal', hint: '', refused: '' });
    else if (pattern === password) this.reloadData({ isCorrect: true, status: 'right', hint: '', refused: '' });
    else this.refuse(pattern, '和第一次绘制的不一样，请再画一次');
  };

  private refuse(refused: string, hint: string): void {
    this.reloadData({ status: 'wrong', hint, refused });
    // Takes away the refused drawing and its status but not the hint, so the reason stays readable
    // while the user draws again.
    this.wrongTimer = setTimeout(() => this.reloadData({ status: 'normal', refused: '' }), WRONG_STAYS_MS);
  }

  /**
   * The number field's submit key also comes here, past the disabled button, so the entry may be
   * too short or empty.
   */
  private readonly submit = (): void => {
    const { password, passwordType } = this.state;
    this.emit('onSubmitPassword', password, passwordType);
  };

  // ---- Drawing ----

  private get title(): string {
    const { havePassword, passwordType, isModify, isCorrect } = this.state;
    if (havePassword) return '当前密码';
    if (passwordType === 'ps') return '输入新的数字密码';
    if (isCorrect) return '新的手势密码';
    return isModify ? '请再次绘制，确认密码' : '绘制新的手势密码';
  }

  /**
   * The reason for a refusal goes before the standing texts, but only for a new pattern; the
   * stored password and digits have fixed ones.
   */
  private get hint(): string {
    const { havePassword, passwordType, isCorrect, hint } = this.state;
    if (havePassword) return '在设备上用它解除家长设置的锁定';
    if (passwordType === 'ps') return '不少于4位数字';
    return hint || (isCorrect ? '保存后，设备就用新密码解锁' : `至少连接${SHORTEST_PATTERN}个点`);
  }

  private get typeTitle(): string | undefined {
    return PASSWORD_TYPES.find(({ id }) => id === this.state.passwordType)?.title;
  }

  private renderPassword(): ReactNode {
    const { password, havePassword, passwordType, status, isCorrect, refused } = this.state;
    // Devices that only know one type don't say whether it is a drawing.
    if (havePassword && (passwordType === 'ps' || !isPattern(password))) {
      return (
        <Text selectable numberOfLines={1} adjustsFontSizeToFit style={styles.digits}>
          {password}
        </Text>
      );
    }
    if (passwordType === 'ps') {
      // Whatever the keyboard lets through, only digits are kept: '12a3' becomes '123'. The value
      // stays a string, so leading zeros survive.
      return (
        <TextField
          autoFocus
          accessibilityLabel="新的数字密码"
          inputMode="numeric"
          placeholder="请输入数字密码"
          value={password}
          style={[styles.digits, styles.input, password === '' && styles.placeholder]}
          onChangeText={(text) => this.reloadData({ password: text.replace(/\D/g, '') })}
          onSubmitEditing={this.submit}
        />
      );
    }
    // The smallest limit wins: a window of 360 by 640 gives min(300, 270, 300) = 270. After an
    // accepted first drawing `refused` is empty, so the second one starts without the first in
    // sight. A stored or confirmed pattern is shown and locked.
    return (
      <PatternLock
        size={Math.min(300, G_WIN_WIDTH - 90, G_WIN_HEIGHT - OTHER_HEIGHT)}
        value={havePassword || isCorrect ? password : refused}
        status={status}
        disabled={havePassword || isCorrect}
        onFinish={this.handlePattern}
      />
    );
  }

  /**
   * With the stored password in view, reset is the only button, and the way to a new entry.
   */
  private renderButtons(): ReactNode {
    const { havePassword } = this.state;
    return (
      <View style={styles.buttons}>
        <NButton text="重置密码" isBordered={!havePassword} style={styles.button} onPress={this.reset} />
        {!havePassword && <NButton text="保存" disabled={!this.canSave} style={styles.button} onPress={this.submit} />}
      </View>
    );
  }

  override renderChildren(): ReactNode {
    // isFixed goes by the type alone, so a page that merely shows a stored pattern doesn't scroll
    // either.
    const { isInit, hasFailed, hint, showPasswordType, passwordType } = this.state;
    // A page that scrolls would take the drawing for a swipe.
    const isFixed = passwordType === 'pt';
    return (
      <Page isFixed={isFixed} isLoading={!isInit} isFailed={hasFailed} onReloadPress={() => this.emit('onReloadPress')}>
        {showPasswordType && (
          <Card>
            <Row title="密码类型" value={this.typeTitle} onPress={() => this.emit('onChangePasswordType')} />
          </Card>
        )}
        <Card style={styles.password}>
          <Text style={ViewProps.TEXT_HEADING}>{this.title}</Text>
          <Text numberOfLines={1} style={[styles.hint, hint !== '' && styles.warning]}>
            {this.hint}
          </Text>
          {this.renderPassword()}
        </Card>
        {this.renderButtons()}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  password: { alignItems: 'center', paddingTop: 18, paddingBottom: 10 },
  hint: { ...ViewProps.TEXT_NOTE, marginTop: 4, paddingHorizontal: ViewProps.SPACE },
  warning: { color: ViewProps.COLOR_WARNING },
  digits: {
    width: '100%',
    paddingHorizontal: 20,
    paddingVertical: 26,
    fontSize: 30,
    fontWeight: '600',
    letterSpacing: 8,
    textAlign: 'center',
    color: ViewProps.COLOR_TITLE,
  },
  input: { height: 90, paddingVertical: 0 },
  placeholder: { fontSize: 18, fontWeight: '400', letterSpacing: 0 },
  buttons: { flexDirection: 'row', gap: 12, margin: ViewProps.SPACE },
  button: { flex: 1 },
});
