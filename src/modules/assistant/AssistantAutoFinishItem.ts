/*
 * Turns one entry of the record into a visible row: the chore's name, then either the refusal, the
 * reward icons or the done mark. initData only keeps the entry and start reads it, so the entry
 * has to be handed over before the engine runs start.
 */
import type { AssistantFinishData } from '@/cache/assistant/AssistantFinishData';
import { UIItem } from '@/core/common/UIItem';
import { addCopy, Label, Node, prefabRef, ref, ScrollView } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { AssistantIcon } from './AssistantIcon';
import { refusalText } from './refusalText';

/** An entry of the assistant's record: a chore, and what it has brought or what stood in the way. */
export class AssistantAutoFinishItem extends UIItem {
  _iconPrefab = prefabRef();

  private _name = ref(Label, 'lbName');
  private _error = ref(Label, 'lbError');
  private _icons = ref(ScrollView, 'scrollview');
  private _done = ref(Node, 'done');

  private _entry!: AssistantFinishData;

  initData(entry: AssistantFinishData): void {
    this._entry = entry;
  }

  override start(): void {
    const { type, errorCode, rewards } = this._entry;
    const refusal = refusalText(errorCode);
    this._name.text = StaticData.instance.types.getAssistantInfoById(type)?.name ?? '';
    this._error.text = refusal;
    // A refusal suppresses the icons, and a reward with num 0 and value 0 is dropped as empty.
    const icons = refusal ? [] : rewards.filter(({ num, value }) => num || value);
    // The mark stands in only where there is neither a refusal nor an icon.
    this._done.active = !refusal && icons.length === 0;
    for (const reward of icons) {
      addCopy(this._icons.content, this._iconPrefab, AssistantIcon).initData(
        reward.type,
        reward.num,
        reward.value,
      );
    }
  }
}
