/** The picture with which a film begins. Only a browser can draw it. */
export async function drawFirstFrame(film: Blob): Promise<Blob> {
  const video = document.createElement('video');
  Object.assign(video, { preload: 'auto', muted: true, src: URL.createObjectURL(film) });
  await new Promise((resolve, reject) => Object.assign(video, { onloadeddata: resolve, onerror: reject }));
  const canvas = new OffscreenCanvas(video.videoWidth, video.videoHeight);
  canvas.getContext('2d')?.drawImage(video, 0, 0);
  return canvas.convertToBlob();
}
