import { Component } from './Component';
import type { PrefabHandler } from './prefabHandler';
import type { Toggle } from './Toggle';

/** Group of the toggles on the node's children, of which at most one is on. */
export class ToggleGroup extends Component {
  /** The method that gets each toggle that has been turned on. */
  check: PrefabHandler = '';
  /** A tap on the one that is on turns it off. */
  allowNone = false;

  get toggles(): Toggle[] {
    return this.node.children.flatMap((child) => child.getComponent<Toggle>('Toggle') ?? []);
  }

  get checked(): Toggle | null {
    return this.toggles.find((toggle) => toggle.isChecked) ?? null;
  }

  override prefabHandlers(): readonly PrefabHandler[] {
    return [this.check];
  }

  /** Switches the other toggles off, without running their handlers. */
  turnOffOthers(chosen: Toggle): void {
    for (const toggle of this.toggles) {
      if (toggle !== chosen && toggle.isChecked) {
        toggle.setSilently(false);
      }
    }
  }
}
