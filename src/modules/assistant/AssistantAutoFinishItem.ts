import type { AssistantFinishData } from '@/cache/AssistantFinishData';
import { UIItem } from '@/core/common/UIItem';
import { instantiate, Label, Node, prefabRef, ref, ScrollView } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { AssistantIcon } from './AssistantIcon';

/** Codes from here on come with rewards all the same. */
const FIRST_HARMLESS = 100;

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
    const isRefused = errorCode !== 0 && errorCode < FIRST_HARMLESS;
    this._name.text = StaticData.instance.types.getAssistantInfoById(type)?.name ?? '';
    this._error.text = isRefused
      ? getText(`hint.error${errorCode}`) || getText('gameAssist.new.err8')
      : '';
    const icons = isRefused ? [] : rewards.filter(({ num, value }) => num || value);
    this._done.active = !isRefused && icons.length === 0;
    for (const reward of icons) {
      const node = instantiate(this._iconPrefab);
      node.getComponent(AssistantIcon)?.initData(reward.type, reward.num, reward.value);
      this._icons.content?.addChild(node);
    }
  }
}
