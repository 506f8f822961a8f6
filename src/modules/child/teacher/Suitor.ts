import { VexaPath } from '@/config/VexaPath';
import { Component, Node, ref, Sprite, stopTweens, tween } from '@/engine';
import type { GeneralData } from '@/static_data/GeneralData';
import { pictureName } from '@/static_data/picturePath';
import { showAsyncImage } from '@/utils/asyncPictures';

const TOYS = ['mill', 'haws', 'rattle'];
const STEP = 0.26;
const KNEEL = { by: 60, seconds: 0.3 } as const;

/** Figure of a possible teacher, who holds a toy instead of his weapon. */
export class Suitor extends Component {
  private _figure = ref(Node, 'figure');
  private _body = ref(Sprite, 'figure/body');
  private _toy = ref(Sprite, 'figure/toy');
  private _hand = ref(Sprite, 'figure/hand');

  private _general: GeneralData | null = null;

  get general(): GeneralData | null {
    return this._general;
  }

  /** Shows a general; a new one steps forward. */
  show(general: GeneralData | null): void {
    const { _figure: figure } = this;
    const isNew = general !== this._general;
    this._general = general;
    this.node.active = general !== null;
    if (!general || !isNew) {
      return;
    }
    const { generalIconFile: head, id } = general;
    const layers = `${VexaPath.GENERAL_STANDING}${pictureName(head)}/`;
    this._toy.node.active = false;
    showAsyncImage(this._body, `${layers}body`);
    showAsyncImage(this._toy, `ui/scenes/child_teacher/toy/${TOYS[id % TOYS.length]}`);
    showAsyncImage(this._hand, `${layers}hand`, () => {
      // Scholars hold a fan and have no picture of a fist, so they get no toy.
      this._toy.node.active = (this._hand.spriteFrame?.trimmedSize.height ?? 0) > 1;
    });
    stopTweens(figure);
    Object.assign(figure, { y: -16, opacity: 0 });
    tween(figure).to(STEP, { y: 0, opacity: 255 }).start();
  }

  kneel(): void {
    tween(this._figure).to(KNEEL.seconds, { y: -KNEEL.by }).start();
  }
}
