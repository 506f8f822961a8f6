import { Button } from './Button';
import type { PointerInput } from './PointerInput';
import { callPrefabHandler, type PrefabHandler } from './prefabHandler';
import { ToggleGroup } from './ToggleGroup';

/**
 * A switch. Every real change, by a finger or by code, runs the method that the prefab names in `check`, with
 * the toggle and the text behind the colon. The node announces 'toggle' after taps only.
 */
export class Toggle extends Button {
  check: PrefabHandler = '';
  /** The path of the child that is seen while it is on. */
  checkMark = 'checkmark';

  private _isChecked = false;
  private _isLoaded = false;

  /**
   * State of the toggle. Values from a prefab, and those set before it is first shown, do not run
   * the handler.
   */
  get isChecked(): boolean {
    return this._isChecked;
  }
  set isChecked(value: boolean) {
    if (value === this._isChecked) {
      return;
    }
    this.setSilently(value);
    if (this._isLoaded) {
      this.runCheck();
    }
  }

  /** Shows a state that is already known to everybody: no handler runs. */
  setSilently(value: boolean): void {
    this._isChecked = value;
    this._showMark();
    if (value) {
      this._group?.turnOffOthers(this);
    }
  }

  /** Runs the handlers as after a change. */
  runCheck(): void {
    callPrefabHandler(this.node, this.check, this);
    const group = this._group;
    if (group && this._isChecked) {
      callPrefabHandler(group.node, group.check, this);
    }
  }

  override prefabHandlers(): readonly PrefabHandler[] {
    return [this.click, this.check];
  }

  override onLoad(): void {
    this._isLoaded = true;
    this._showMark();
  }

  override copyFrom(other: Toggle): void {
    super.copyFrom(other);
    this.setSilently(other._isChecked);
  }

  protected override _press(event: PointerInput): void {
    const canChange = !this._isChecked || (this._group?.allowNone ?? true);
    if (canChange) {
      this.setSilently(!this._isChecked);
    }
    super._press(event);
    if (canChange) {
      this.runCheck();
      this.node.emit('toggle', this);
    }
  }

  private get _group(): ToggleGroup | null {
    return this.node.parent?.getComponent(ToggleGroup) ?? null;
  }

  private _showMark(): void {
    const mark = this.node.find(this.checkMark);
    if (mark) {
      mark.active = this._isChecked;
    }
  }
}
