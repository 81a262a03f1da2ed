import type { Failure } from '@/framework';
import { NETWORK_FAILURE_TEXT } from '@/framework/http/Failure';

/** The server has said no, and why. Without an answer it may have done what it was asked for. */
export const isRefusal = ({ msg }: Failure): boolean => msg !== undefined && msg !== NETWORK_FAILURE_TEXT;
