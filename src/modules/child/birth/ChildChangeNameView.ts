import type { ChildData } from '@/cache/child/ChildData';
import { UIView } from '@/core/common/UIView';
import { ease, Node, ref, tween } from '@/engine';
import { BrushWriting } from '@/modules/confidant/talk/BrushWriting';
import { anyLine } from '../anyLine';
import { KidFigure } from '../KidFigure';
import { lookOf } from '../kidLook';
import { BirthRoom } from './BirthRoom';
import { NameLock } from './NameLock';

/** One in about this many proposed names is a silly one. */
const SILLY = 10;
const DROP = 520;

/** Form for the name of a newborn child, or for another name. */
export class ChildChangeNameView extends UIView {
  private _room = ref(BirthRoom, 'birth');
  private _writing = ref(BrushWriting, 'birth');
  private _roomLock = ref(NameLock, 'birth/nameLock');
  private _close = ref(Node, 'birth/btn_close');
  private _dialog = ref(Node, 'dialog');
  private _dialogLock = ref(NameLock, 'dialog/frame/nameLock');
  private _figure = ref(KidFigure, 'dialog/frame/kid');

  private _child: ChildData | null = null;
  private _isFirst = false;
  private _proposals = 0;

  /** @param isFirst Whether the window closes only with a name. */
  override init(child: ChildData, isFirst: boolean): void {
    this._child = child;
    this._isFirst = isFirst;
  }

  override start(): void {
    super.start();
    const child = this._child;
    if (!child) {
      return;
    }
    const isNewborn = !child.name;
    this._room.node.active = isNewborn;
    this._dialog.active = !isNewborn;
    if (isNewborn) {
      this._welcome(child);
    } else {
      this._figure.show(lookOf(child), 'greet');
      this._dialogLock.show(child);
    }
  }

  private _welcome(child: ChildData): void {
    this._close.active = !this._isFirst;
    this._room.show(child);
    this._writing.finish();
    this._roomLock.onProposal = (name) => this._propose(name);
    this._roomLock.show(child);
    const { node } = this._roomLock;
    const { y } = node;
    node.y = y + DROP;
    tween(node).to(0.42, { y }, ease.backOut).start();
  }

  /** Shows a proposed name. The first one is the parents', later ones come from a sibling each. */
  private _propose(name: string): void {
    if (this._proposals++ === 0) {
      return;
    }
    const isSilly = this._room.hasSiblings && this._proposals % SILLY === 0;
    this._room.sayNext(
      isSilly
        ? anyLine('child.birth.silly')
        : anyLine(this._room.hasSiblings ? 'child.birth.name' : 'child.birth.dog', name),
    );
  }
}
