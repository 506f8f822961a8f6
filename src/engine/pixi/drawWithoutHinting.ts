import { CanvasPool } from 'pixi.js';

const take = CanvasPool.getOptimalCanvasAndContext.bind(CanvasPool);

// Browsers fit each new letter to the pixels, which can hardly be seen. It takes a third of the time in which letters
// are drawn, and these take a third of the time in which a window opens.
CanvasPool.getOptimalCanvasAndContext = (...size) => {
  const drawn = take(...size);
  drawn.context.textRendering = 'geometricPrecision';
  return drawn;
};
