import { dispatch, PointerInput, type TouchEventName } from '@/engine';
import { UIItem } from './UIItem';

const TOUCHES: readonly TouchEventName[] = [
  'touch-start',
  'touch-move',
  'touch-end',
  'touch-cancel',
];

/** Lets its node hear, a frame later, of every touch that belongs to a node inside it. */
export class NestableScrollAssembly extends UIItem {
  private events: PointerInput[] = [];

  override onLoad(): void {
    super.onLoad();
    for (const event of TOUCHES) {
      this.node.on(event, this.onTouchHandle, this, true);
    }
  }

  override update(): void {
    const { events } = this;
    this.events = [];
    for (const event of events) {
      dispatch(this.node, event);
    }
  }

  private onTouchHandle({ type, target, touch, touches, sham, simulate }: PointerInput): void {
    if (sham || simulate || target === this.node) {
      return;
    }
    // The finger moves on before the copy arrives.
    const copy = new PointerInput(type, this.node, { ...touch }, touches);
    copy.sham = true;
    this.events.push(copy);
  }
}
