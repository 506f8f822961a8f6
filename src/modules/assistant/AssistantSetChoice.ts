import type { ASSISTANT_CHOOSE_STATE } from '@/core/enum/TypeEnum';
import { Node, ref, Toggle } from '@/engine';
import { AssistantSetBase } from './AssistantSetBase';

/** A panel with several ways to do a chore, one of which is chosen. */
export abstract class AssistantSetChoice extends AssistantSetBase {
  protected _layout = ref(Node, 'panel/layout');

  /** Value of each toggle. The first one is the default. */
  protected abstract readonly _states: readonly ASSISTANT_CHOOSE_STATE[];

  override onLoad(): void {
    super.onLoad();
    this._data.s0 ||= this._states[0];
    for (const [index, toggle] of this._toggles.entries()) {
      toggle.setSilently(this._data.s0 === this._states[index]);
      toggle.node.active = this._isOffered(index);
    }
  }

  /** Whether the player has come far enough for a way. */
  protected _isOffered(_index: number): boolean {
    return true;
  }

  protected override _store(): void {
    const chosen = this._toggles.findIndex((toggle, index) => index > 0 && toggle.isChecked);
    this._data.s0 = this._states[Math.max(0, chosen)];
  }

  protected get _toggles(): Toggle[] {
    return this._layout.getComponentsInChildren(Toggle);
  }
}
