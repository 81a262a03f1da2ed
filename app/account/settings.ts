/** Settings of the account area. A build can set its own through the environment. */
export const accountSettings = {
  /** The picture of an invitation when the baby has none. */
  inviteShareDefaultImage:
    process.env.EXPO_PUBLIC_INVITE_SHARE_DEFAULT_IMAGE || 'https://files.velko.example/share/invite-family.png',
};
