/** The page around the phone. The phone is a frame of its own, so that the app measures a real window. */
export function showFrame(element: HTMLElement): void {
  element.className = 'desk';
  const phone = document.createElement('iframe');
  phone.className = 'phone';
  phone.title = 'Phone';
  phone.allow = 'clipboard-read; clipboard-write; microphone; camera';
  phone.src = `${window.location.pathname}${window.location.search}`;
  element.append(phone);
}
