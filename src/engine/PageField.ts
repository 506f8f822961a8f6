import type { Node } from './Node';
import { addToPasswordForm } from './passwordForm';
import { screen } from './Screen';

/** A `number` is an amount, `digits` are as many signs, such as those of a phone. */
export type FieldKind = 'text' | 'number' | 'digits' | 'password' | 'lines';

/** What the browser or the phone may offer to fill in. */
export type Autofill =
  'off' | 'username' | 'current-password' | 'new-password' | 'one-time-code' | 'tel-national';

/** Appearance of a field in design pixels. */
export interface FieldLook {
  font: string;
  color: number;
  lineHeight: number;
  padding: number;
  align: 'left' | 'center' | 'right';
}

export interface FieldListener {
  onInput(text: string): void;
  onReturn(): void;
  /** The tab key: to the next field, or with shift back to the one before. */
  onTab(isBack: boolean): void;
  /** The focus has gone elsewhere. */
  onLeave(): void;
}

/**
 * A real input field of the page, which lies over the canvas exactly where a node is seen: so the keyboards of
 * phones and the input methods for Chinese work as everywhere.
 */
export class PageField {
  private readonly _element: HTMLInputElement | HTMLTextAreaElement;
  private _isTouched = false;

  constructor(
    private readonly _node: Node,
    private readonly _listener: FieldListener,
    private readonly _kind: FieldKind,
    look: FieldLook,
    autofill: Autofill,
  ) {
    const element = document.createElement(_kind === 'lines' ? 'textarea' : 'input');
    element.autocomplete = autofill;
    element.spellcheck = false;
    element.inputMode = _kind === 'number' || _kind === 'digits' ? 'numeric' : 'text';
    if (element instanceof HTMLInputElement && _kind === 'password') {
      element.type = 'password';
    }
    Object.assign(element.style, {
      position: 'absolute',
      left: '0',
      top: '0',
      boxSizing: 'border-box',
      margin: '0',
      border: '0',
      outline: '0',
      background: 'none',
      resize: 'none',
      transformOrigin: '0 0',
      font: look.font,
      lineHeight: `${look.lineHeight}px`,
      // The page sets a single line a little lower than the canvas.
      padding:
        _kind === 'lines'
          ? `${look.padding / 2}px ${look.padding}px`
          : `0 ${look.padding}px ${look.lineHeight / 10}px`,
      textAlign: look.align,
      color: `#${look.color.toString(16).padStart(6, '0')}`,
    });
    this._element = element;
  }

  get text(): string {
    return this._element.value;
  }
  set text(value: string) {
    if (value !== this._element.value) {
      this._element.value = value;
    }
  }

  open(text: string): void {
    const element = this._element;
    element.value = text;
    if (element instanceof HTMLInputElement && this._kind === 'password') {
      addToPasswordForm(element);
    } else {
      screen.canvas?.parentElement?.appendChild(element);
    }
    this.place();
    element.addEventListener('input', this._onInput);
    element.addEventListener('compositionend', this._onInput);
    element.addEventListener('keydown', this._onKey);
    element.addEventListener('blur', this._onBlur);
    element.addEventListener('click', this._onClick);
    // The field returns its text before the game handles a touch elsewhere.
    window.addEventListener('pointerdown', this._onPointer, true);
    element.focus({ preventScroll: true });
    this._setCursor();
  }

  selectAll(): void {
    this._element.select();
  }

  /** Ends the editing. A password stays in its form, unseen and out of reach, until it is removed. */
  close(): void {
    const element = this._element;
    element.removeEventListener('blur', this._onBlur);
    window.removeEventListener('pointerdown', this._onPointer, true);
    if (this._kind === 'password') {
      element.blur();
      element.tabIndex = -1;
      Object.assign(element.style, { opacity: '0', pointerEvents: 'none' });
    } else {
      element.remove();
    }
  }

  remove(): void {
    this._element.remove();
  }

  /** Follows the node, which may move while a keyboard opens. Sizes stay those of the game: small letters would make phones zoom in. */
  place(): void {
    const { width, height, anchorX, anchorY } = this._node;
    const corner = (x: number, y: number) =>
      screen.toPage(this._node.toWorld({ x: (x - anchorX) * width, y: (y - anchorY) * height }));
    const upperLeft = corner(0, 1);
    const scale = (corner(1, 1).x - upperLeft.x) / width;
    const { style } = this._element;
    style.width = `${width}px`;
    style.height = `${height}px`;
    style.transform = `translate(${upperLeft.x}px, ${upperLeft.y}px) scale(${scale})`;
  }

  /** A text goes on where it ends; another number or password takes the place of the old one. */
  private _setCursor(): void {
    const { length } = this._element.value;
    const isTypedAnew = this._kind === 'number' || this._kind === 'password';
    this._element.setSelectionRange(isTypedAnew ? 0 : length, length);
  }

  /** The finger that has opened the field ends as a click on it, and would leave the cursor inside the text. */
  private readonly _onClick = () => {
    if (!this._isTouched) {
      this._setCursor();
    }
  };

  private readonly _onInput = (event: Event) => {
    // Half-typed syllables are not a text yet.
    if (!(event instanceof InputEvent && event.isComposing)) {
      this._listener.onInput(this._element.value);
    }
  };

  private readonly _onKey = (event: Event) => {
    event.stopPropagation();
    if (!(event instanceof KeyboardEvent) || isForInputMethod(event)) {
      return;
    }
    if (event.key === 'Enter' && this._kind !== 'lines') {
      this._listener.onReturn();
    } else if (event.key === 'Tab') {
      event.preventDefault();
      this._listener.onTab(event.shiftKey);
    }
  };

  private readonly _onBlur = () => {
    this._listener.onInput(this._element.value);
    this._listener.onLeave();
  };

  private readonly _onPointer = (event: Event) => {
    if (event.target === this._element) {
      this._isTouched = true;
    } else {
      this._onBlur();
    }
  };
}

/** Safari ends a syllable before it tells of the key that has done so, and marks that key by its old code alone. */
function isForInputMethod({ isComposing, keyCode }: KeyboardEvent): boolean {
  return isComposing || keyCode === 229;
}
