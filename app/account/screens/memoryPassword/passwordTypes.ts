/** What a password is made of: a drawing or digits. The ids are what the server stores. */
export const PASSWORD_TYPES = [
  { id: 'pt', title: '手势密码' },
  { id: 'ps', title: '数字密码' },
] as const;

export type PasswordType = (typeof PASSWORD_TYPES)[number]['id'];
