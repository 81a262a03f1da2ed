import { getOwnOrigin } from '@/framework/utils/addresses';

/**
 * Gives the page at an address of the maker the cookie `Authorization`; empty for any other page. The page looks
 * at its own address again, since it may have been left while the script was on its way. `location` is the one
 * thing that no page can replace.
 */
export function signInScript(address: string, cookieValue: string): string {
  const origin = getOwnOrigin(address);
  if (!origin) return '';
  const cookie = JSON.stringify(`Authorization=${cookieValue}; path=/; secure`);
  return `if (location.origin === "${origin}") document.cookie = ${cookie}; true;`;
}
