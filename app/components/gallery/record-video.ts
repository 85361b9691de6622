/** A video of two seconds, filmed on the spot: a ball that crosses the picture. */
export async function recordVideo() {
  const canvas = Object.assign(document.createElement('canvas'), { width: 320, height: 240 });
  const brush = canvas.getContext('2d')!;
  const recorder = new MediaRecorder(canvas.captureStream(25));
  const parts: Blob[] = [];
  recorder.ondataavailable = ({ data }) => parts.push(data);
  const stopped = new Promise((resolve) => (recorder.onstop = resolve));
  const started = performance.now();
  recorder.start();
  const draw = () => {
    const part = (performance.now() - started) / 2000;
    if (part >= 1) return recorder.stop();
    brush.fillStyle = '#ffcc99';
    brush.fillRect(0, 0, 320, 240);
    brush.fillStyle = '#4736BF';
    brush.beginPath();
    brush.arc(320 * part, 120, 40, 0, 7);
    brush.fill();
    requestAnimationFrame(draw);
  };
  draw();
  await stopped;
  return URL.createObjectURL(new Blob(parts, { type: recorder.mimeType }));
}
