import { albumPaths, openAlbum } from './albums';
import { paintSheet } from './paintSheet';

/** Lays out all pictures below a path on the page, each with its name. */
export function showAlbums(start: string): void {
  document.body.style.cssText = 'background: #4a3a2c; color: #f7e9c6; font: 10px sans-serif';
  for (const path of albumPaths.filter((album) => album.startsWith(start))) {
    for (const [name, drawing] of openAlbum(path).drawings) {
      const figure = document.createElement('figure');
      figure.style.cssText = 'display: inline-block; margin: 2px; text-align: center';
      figure.append(paintSheet(drawing, 1).canvas, document.createElement('br'), name);
      document.body.append(figure);
    }
  }
}
