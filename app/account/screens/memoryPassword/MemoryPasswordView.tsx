import type { ReactNode } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { LoadingCover } from '@/widgets/lists/LoadingView';
import { PatternLock, type PatternStatus } from '../../widgets/PatternLock';
import { isPattern } from '../../widgets/patternNodes';
import { ReloadNotice } from '../../widgets/ReloadNotice';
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
  /** The last load has failed. */
  isOutdated: boolean;
}

const SHORTEST_PATTERN = 4;
const WRONG_STAYS_MS = 800;
/** What stands above and below the pattern. */
const OTHER_HEIGHT = 340;

const NEW_ENTRY = {
  password: '',
  havePassword: false,
  status: 'normal',
  isModify: false,
  isCorrect: false,
  hint: '',
  refused: '',
} as const;

export class MemoryPasswordView extends BasePageView<object, MemoryPasswordEvents, MemoryPasswordState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('密码');
  override hasIPhoneXBottom = true;
  override state: MemoryPasswordState = {
    ...NEW_ENTRY,
    isInit: false,
    passwordType: 'pt',
    showPasswordType: false,
    isOutdated: false,
  };

  private wrongTimer: ReturnType<typeof setTimeout> | undefined;

  override componentWillUnmount(): void {
    clearTimeout(this.wrongTimer);
  }

  reloadData(fields: Partial<MemoryPasswordState>): void {
    this.setState(fields as MemoryPasswordState);
  }

  enterNewPassword(passwordType: PasswordType): void {
    this.reloadData({ ...NEW_ENTRY, passwordType });
  }

  private readonly reset = (): void => {
    clearTimeout(this.wrongTimer);
    if (!this.state.havePassword) this.emit('onResetEntry');
    this.reloadData(NEW_ENTRY);
  };

  private readonly handlePattern = (pattern: string): void => {
    clearTimeout(this.wrongTimer);
    const { isModify, password } = this.state;
    if (pattern.length < SHORTEST_PATTERN) this.refuse(pattern, `至少连接${SHORTEST_PATTERN}个点，请重新绘制`);
    else if (!isModify) this.reloadData({ password: pattern, isModify: true, status: 'normal', hint: '', refused: '' });
    else if (pattern === password) this.reloadData({ isCorrect: true, status: 'right', hint: '', refused: '' });
    else this.refuse(pattern, '和第一次绘制的不一样，请再画一次');
  };

  private refuse(refused: string, hint: string): void {
    this.reloadData({ status: 'wrong', hint, refused });
    this.wrongTimer = setTimeout(() => this.reloadData({ status: 'normal', refused: '' }), WRONG_STAYS_MS);
  }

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

  private get hint(): string {
    const { havePassword, passwordType, isCorrect, hint } = this.state;
    if (havePassword) return '在设备上用它解除家长设置的锁定';
    if (passwordType === 'ps') return '不少于4位数字';
    return hint || (isCorrect ? '保存后，设备就用新密码解锁' : `至少连接${SHORTEST_PATTERN}个点`);
  }

  private renderType(): ReactNode {
    const { showPasswordType, passwordType } = this.state;
    if (!showPasswordType) return null;
    const title = PASSWORD_TYPES.find(({ id }) => id === passwordType)?.title;
    return (
      <Button
        accessibilityLabel={`密码类型 ${title}`}
        style={[styles.card, styles.type]}
        onPress={() => this.emit('onChangePasswordType')}
      >
        <Text style={styles.typeLabel}>密码类型</Text>
        <Text style={styles.typeTitle}>{title}</Text>
        <ImageView source={G_IMAGE('arrow_gray.png')} style={styles.arrow} />
      </Button>
    );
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
      return (
        <TextInput
          autoFocus
          accessibilityLabel="新的数字密码"
          inputMode="numeric"
          placeholder="请输入数字密码"
          placeholderTextColor={ViewProps.COLOR_WEAK_TEXT}
          value={password}
          style={[styles.digits, styles.input, password === '' && styles.placeholder]}
          onChangeText={(text) => this.reloadData({ password: text.replace(/\D/g, '') })}
          onSubmitEditing={this.submit}
        />
      );
    }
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

  private renderButtons(): ReactNode {
    const { havePassword, passwordType, password, isCorrect } = this.state;
    const canSave = passwordType === 'ps' ? password !== '' : isCorrect;
    return (
      <View style={styles.buttons}>
        <View style={styles.button}>
          <NButton text="重置密码" isBordered={!havePassword} onPress={this.reset} />
        </View>
        {!havePassword && (
          <View style={styles.button}>
            <NButton text="保存" disabled={!canSave} onPress={this.submit} />
          </View>
        )}
      </View>
    );
  }

  override renderChildren(): ReactNode {
    const { isInit, isOutdated } = this.state;
    if (!isInit) {
      return (
        <View style={styles.page}>
          <LoadingCover />
        </View>
      );
    }
    return (
      <View style={styles.page}>
        {isOutdated && <ReloadNotice onPress={() => this.emit('onReloadPress')} />}
        {this.renderType()}
        <View style={[styles.card, styles.password]}>
          <Text style={styles.title}>{this.title}</Text>
          <Text numberOfLines={1} style={[styles.hint, this.state.hint !== '' && styles.warning]}>
            {this.hint}
          </Text>
          {this.renderPassword()}
        </View>
        {this.renderButtons()}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { ...ViewProps.CONTAINER_NORMAL_STYLE, backgroundColor: ViewProps.COLOR_BG },
  card: { marginTop: 12, marginHorizontal: 15, borderRadius: 14, backgroundColor: ViewProps.BG_COLOR_2 },
  type: { flexDirection: 'row', alignItems: 'center', height: 54, paddingHorizontal: 15 },
  typeLabel: { flex: 1, fontSize: 16, color: ViewProps.COLOR_TITLE },
  typeTitle: { marginRight: 8, fontSize: 15, color: ViewProps.COLOR_BODY_MINOR },
  arrow: { width: 12, height: 12 },
  password: { alignItems: 'center', paddingTop: 18, paddingBottom: 10 },
  title: { fontSize: 17, fontWeight: '600', color: ViewProps.COLOR_TITLE },
  hint: { marginTop: 6, paddingHorizontal: 15, fontSize: 13, color: ViewProps.COLOR_SUBTITLE },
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
  buttons: { flexDirection: 'row', gap: 12, marginTop: 15, marginHorizontal: 15 },
  button: { flex: 1 },
});
