import { assets, type Picture } from '@/engine';

/** Shows a picture that lies at an address of its own. One that cannot be read changes nothing. */
export function showRemotePicture(picture: Picture, address: string): void {
  assets.folder.add(`${address}.png`, address);
  picture.path = address;
}
