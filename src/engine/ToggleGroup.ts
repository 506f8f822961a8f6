import { Component } from './Component';
import type { PrefabHandler } from './prefabHandler';
import type { Toggle } from './Toggle';

/** Of the toggles on the node's children, at most one is on. */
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

  /** Those that go off by themselves run no handler. */
  turnOffOthers(chosen: Toggle): void {
    for (const toggle of this.toggles) {
      if (toggle !== chosen && toggle.isChecked) {
        toggle.setSilently(false);
      }
    }
  }
}
