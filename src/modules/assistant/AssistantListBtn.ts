/*
 * Shows the current entry and unfolds the list of all entries on a tap. The owner hands over
 * entries and callback through initData, and onLoad reads them once to build an item for each. A
 * tapped item reports its index to _choose, which takes the choice over only if the callback
 * accepts it.
 */
import { UIItem } from '@/core/common/UIItem';
import { instantiate, Label, Node, prefabRef, ref } from '@/engine';
import type { AssistantListData } from './AssistantListData';
import { AssistantListItem } from './AssistantListItem';

/** Whether a choice is accepted. */
type Choose = (index: number, entry: AssistantListData) => boolean;

/** A drop-down: one of several entries, and all of them after a tap. */
export class AssistantListBtn extends UIItem {
  _entryPrefab = prefabRef();

  private _name = ref(Label, 'lbName');
  private _layout = ref(Node, 'itemLayout');

  private _current: AssistantListData | null = null;
  private _entries: readonly AssistantListData[] = [];
  private _index = -1;
  private _callback: Choose | null = null;

  /** Sets the choices, before the node is loaded. */
  initData(
    current: AssistantListData | undefined,
    entries: readonly AssistantListData[],
    callback: Choose,
  ): void {
    this._current = current ?? null;
    this._entries = entries;
    // indexOf compares objects, so the current entry must be an element of entries; an equal copy
    // would give -1.
    this._index = current ? entries.indexOf(current) : -1;
    this._callback = callback;
  }

  override onLoad(): void {
    super.onLoad();
    this._name.text = this._current?.name ?? '';
    for (const [index, entry] of this._entries.entries()) {
      const node = instantiate(this._entryPrefab);
      node
        .getComponent(AssistantListItem)
        ?.initData(entry, index, (chosen) => this._choose(chosen));
      this._layout.addChild(node);
    }
    this._layout.active = false;
  }

  get index(): number {
    return this._index;
  }

  onOpen(): void {
    this._layout.active = !this._layout.active;
  }

  private _choose(index: number): void {
    const entry = this._entries[index];
    // After a refusal name and index stay as they were, and the list closes all the same.
    if (this._callback?.(index, entry)) {
      this._current = entry;
      this._index = index;
      this._name.text = entry.name;
    }
    this._layout.active = false;
  }
}
