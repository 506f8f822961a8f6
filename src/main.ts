import { pictures } from '@/art/pictures';
import { assets, Prefab, screen } from '@/engine';

assets.drawings = pictures;
await screen.open(document.body);
assets.load('prefabs/scenes/Main', Prefab, (error, scene) => {
  if (error) {
    throw error;
  }
  screen.enterScene(scene.instantiate());
});
