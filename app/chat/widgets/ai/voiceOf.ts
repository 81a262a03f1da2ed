import type { AIRoleDialog } from '../../records/AIRoleDialog';

/** By what name the page's player knows a voice: one address can be said twice. */
export const voiceOf = ({ cursor, speechUrl }: AIRoleDialog): string => `${cursor} ${speechUrl}`;
