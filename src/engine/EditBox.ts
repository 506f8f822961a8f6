import { Component } from './Component';
import { BRUSH_FONT, TEXT_FONT } from './fonts';
import { Label } from './Label';
import { Mask } from './Mask';
import { Node } from './Node';
import { type Autofill, type FieldKind, PageField } from './PageField';
import type { PointerInput } from './PointerInput';
import { callPrefabHandler, type PrefabHandler } from './prefabHandler';
import { screen } from './Screen';
import { textWidth } from './textWidth';
import { withCommas } from './withCommas';

type EditEvent = 'editing-began' | 'text-changed' | 'editing-return' | 'editing-ended';

const SIDE = { left: 0, center: 0.5, right: 1 } as const;

/**
 * A field to type in. A tap begins the editing, a touch elsewhere or the return key ends it. Each step runs the
 * method that the prefab names, with the field, and is announced: 'editing-began', 'text-changed', 'editing-return',
 * 'editing-ended'. A text set by code announces nothing.
 */
export class EditBox extends Component {
  began: PrefabHandler = '';
  changed: PrefabHandler = '';
  returned: PrefabHandler = '';
  ended: PrefabHandler = '';

  kind: FieldKind = 'text';
  autofill: Autofill = 'off';
  /** The most signs it takes; 0 for no limit. */
  maxLength = 0;
  fontSize = 20;
  fontFamily = TEXT_FONT;
  textColor = 0xffffff;
  placeholderColor = 0x999999;
  align: 'left' | 'center' | 'right' = 'left';
  padding = 10;

  private _text = '';
  private _label: Label | null = null;
  private _hint: Label | null = null;
  /** Cuts off the lines for which there is no room. */
  private _clip: Node | null = null;
  private _isFocused = false;
  private _field: PageField | null = null;
  /** The field of this editing or the last one. */
  private _lastField: PageField | null = null;

  get text(): string {
    return this._text;
  }
  set text(value: string | number) {
    this._text = this._limit(String(value));
    if (this._lastField) {
      this._lastField.text = this._text;
    }
    this._show();
  }

  /** Seen while the field is empty; a label of its own, so that it is translated like all others. */
  get placeholder(): string {
    return this._hint?.text ?? '';
  }
  set placeholder(value: string) {
    this._hint ??= this._addLabel('placeholder');
    this._hint.text = value;
  }

  get isFocused(): boolean {
    return this._isFocused;
  }

  override prefabHandlers(): readonly PrefabHandler[] {
    return [this.began, this.changed, this.returned, this.ended];
  }

  override onLoad(): void {
    if (this.kind === 'lines') {
      this._clip = new Node('view');
      this._clip.addComponent(Mask);
      this.node.addChild(this._clip);
    }
    this._show();
    this._layOut();
  }

  override onEnable(): void {
    this.node.on('touch-end', this._onTouchEnd, this);
  }

  override onDisable(): void {
    this.node.off('touch-end', this._onTouchEnd, this);
    if (this.node.isValid) {
      this.blur();
    } else {
      this._field?.close();
    }
    this._lastField?.remove();
  }

  override update(): void {
    // The field of the page would lie over whatever has opened above, such as a question, and take its taps.
    if (this._isFocused && !this._canBeTouched()) {
      this.blur();
    }
    this._field?.place();
  }

  override onResize(): void {
    if (this._label) {
      this._layOut();
    }
  }

  focus(): void {
    if (this._isFocused || !this.isRunning) {
      return;
    }
    this._isFocused = true;
    if (screen.canvas) {
      this._openField();
    }
    this._show();
    this._tell(this.began, 'editing-began');
  }

  /** Ends the editing; handlers may call it too. */
  blur(): void {
    if (!this._isFocused) {
      return;
    }
    this._isFocused = false;
    const field = this._field;
    this._field = null;
    field?.close();
    this._show();
    this._tell(this.ended, 'editing-ended');
  }

  /** Takes a text as the player types it. */
  type(text: string): void {
    const taken = this._limit(text);
    if (this._field) {
      this._field.text = taken;
    }
    if (taken !== this._text) {
      this._text = taken;
      this._show();
      this._tell(this.changed, 'text-changed');
    }
  }

  /** The player has pressed return. */
  pressReturn(): void {
    this._tell(this.returned, 'editing-return');
    this.blur();
  }

  /** The player goes on to the next field that a finger could reach, or back to the one before. */
  pressTab(isBack = false): void {
    const boxes = screen.root
      .getComponentsInChildren(EditBox)
      .filter((box) => box === this || box._canBeTouched());
    const next = boxes.at((boxes.indexOf(this) + (isBack ? -1 : 1)) % boxes.length);
    if (next && next !== this) {
      this.blur();
      next.focus();
      next._field?.selectAll();
    }
  }

  private _canBeTouched(): boolean {
    const { node } = this;
    return screen.input.targetsAt(node.toWorld(node.middle), 'touch').at(-1) === node;
  }

  private _openField(): void {
    this._field = new PageField(
      this.node,
      {
        onInput: (text) => this.type(text),
        onReturn: () => this.pressReturn(),
        onTab: (isBack) => this.pressTab(isBack),
        onLeave: () => this.blur(),
      },
      this.kind,
      {
        font: this._font,
        color: this.textColor,
        lineHeight: this._lineHeight,
        padding: this.padding,
        align: this.align,
      },
      this.autofill,
    );
    this._lastField?.remove();
    this._lastField = this._field;
    this._field.open(this._text);
  }

  private _onTouchEnd(event: PointerInput): void {
    event.stopPropagation();
    this.focus();
  }

  private _tell(handler: PrefabHandler, event: EditEvent): void {
    callPrefabHandler(this.node, handler, this);
    this.node.emit(event, this);
  }

  /** Counts whole signs, so that none is cut in two. */
  private _limit(text: string): string {
    const signs = Array.from(text);
    return this.maxLength > 0 && signs.length > this.maxLength
      ? signs.slice(0, this.maxLength).join('')
      : text;
  }

  private get _font(): string {
    const weight = this.fontFamily === BRUSH_FONT ? 'normal' : '700';
    return `${weight} ${this.fontSize}px ${this.fontFamily}`;
  }

  private get _lineHeight(): number {
    return Math.round(this.fontSize * 1.35);
  }

  private _addLabel(name: string): Label {
    const node = new Node(name);
    this.node.addChild(node);
    return node.addComponent(Label);
  }

  private _show(): void {
    this._label ??= this._addLabel('text');
    this._label.text = this._field ? '' : this._visibleText();
    if (this._hint) {
      this._hint.node.active = this._text === '' && !this._field;
    }
  }

  private _layOut(): void {
    const { node, _label: label, _hint: hint, _clip: clip } = this;
    if (label) {
      this._dress(label, this.textColor);
      label.text = this._field ? '' : this._visibleText();
    }
    if (hint) {
      this._dress(hint, this.placeholderColor);
    }
    if (clip && label) {
      clip.setAnchor(node.anchorX, node.anchorY);
      clip.setSize(node.width, node.height);
      clip.addChild(label.node);
    }
  }

  private _dress(label: Label, color: number): void {
    const { width, height, anchorX, anchorY } = this.node;
    const isTall = this.kind === 'lines';
    const side = SIDE[this.align];
    label.fontSize = this.fontSize;
    label.fontFamily = this.fontFamily;
    label.lineHeight = this._lineHeight;
    label.align = this.align;
    label.maxWidth = isTall ? width - 2 * this.padding : 0;
    label.node.color = color;
    label.node.setAnchor(side, isTall ? 1 : 0.5);
    label.node.setPosition(
      (side - anchorX) * width + (1 - 2 * side) * this.padding,
      isTall ? height * (1 - anchorY) - this.padding / 2 : height * (0.5 - anchorY),
    );
  }

  /** Beginning of the text that fits. */
  private _visibleText(): string {
    const text = this.kind === 'password' ? '•'.repeat(this._text.length) : this._text;
    const room = this.node.width - 2 * this.padding;
    const fits = (shown: string) => textWidth(shown, this._font, this.fontSize) <= room;
    if (this.kind === 'lines') {
      return text;
    }
    if (this.kind === 'number' && /^\d+$/.test(text) && fits(withCommas(Number(text)))) {
      return withCommas(Number(text));
    }
    const signs = Array.from(text);
    while (signs.length > 0 && !fits(signs.join(''))) {
      signs.pop();
    }
    return signs.join('');
  }
}
