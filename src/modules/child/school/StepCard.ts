import type { ChildData } from '@/cache/child/ChildData';
import { Button, Component, Label, Node, ref } from '@/engine';
import { KidFigure } from '../KidFigure';
import { type Doing, type KidLook, lookOf } from '../kidLook';

/** Drawing order of a card relative to its notice. */
const DEPTH = { open: 1, locked: -1 } as const;
const DIM = 110;

/** Card of a stage with the buttons that lead there. */
export class StepCard extends Component {
  doing: Doing = 'read';
  age: KidLook['age'] = 'grown';

  private _figure = ref(KidFigure, 'step/view/kid');
  private _step = ref(Node, 'step');
  private _notice = ref(Node, 'notice');
  private _hintDesc = ref(Label, 'notice/hintDesc');

  show(child: ChildData): void {
    this._figure.show({ ...lookOf(child), age: this.age }, this.doing);
    this._notice.active = false;
  }

  /** Sets the text of the button. */
  name(text: string): void {
    const label = this._step.find('buttons')?.getComponentInChildren(Label);
    if (label) {
      label.text = text;
    }
  }

  /** Shows the card open, or locked with its condition. */
  open(isOpen: boolean, need: string): void {
    this._step.zIndex = isOpen ? DEPTH.open : DEPTH.locked;
    this._step.opacity = isOpen ? 255 : DIM;
    this._notice.active = !isOpen;
    this._hintDesc.text = need;
    for (const button of this._step.getComponentsInChildren(Button)) {
      button.interactable = isOpen;
    }
  }
}
