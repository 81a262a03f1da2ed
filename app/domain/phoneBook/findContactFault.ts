import { cleanNumber } from '@/framework/utils/texts';
import type { ContactFields } from './ContactEditorView';
import { isShortNumberWrong } from './ShortNumberRow';

/** Why a contact can't be saved; the number's own form is the server's to judge. */
export function findContactFault({ name, phoneNumber, shortPhoneNumber }: ContactFields): string | undefined {
  if (name.trim() === '') return '您还没输入名称哦~';
  if (cleanNumber(phoneNumber) === '') return '请输入正确的手机号码哦~';
  return isShortNumberWrong(shortPhoneNumber) ? '请输入2-6位亲情号哦~' : undefined;
}
