import { VexaPath } from '@/config/VexaPath';
import { Component, ref, Sprite } from '@/engine';
import { pictureName } from '@/static_data/picturePath';
import { showAsyncImage } from '@/utils/asyncPictures';

/** A general who stands there with his weapon. */
export class StandingGeneral extends Component {
  private _body = ref(Sprite, 'body');
  private _weapon = ref(Sprite, 'weapon');
  private _hand = ref(Sprite, 'hand');

  /** Shows who has the head at that path. */
  show(headPath: string): void {
    const layers = `${VexaPath.GENERAL_STANDING}${pictureName(headPath)}/`;
    showAsyncImage(this._body, `${layers}body`);
    showAsyncImage(this._weapon, `${layers}weapon`);
    showAsyncImage(this._hand, `${layers}hand`);
  }
}
