/** Saves a picture where the browser keeps its downloads, which stands for the photo album. */
export async function saveToDisk(uri: string): Promise<void> {
  const link = document.createElement('a');
  link.href = uri;
  link.download = `velko-${Date.now()}.png`;
  link.click();
}
