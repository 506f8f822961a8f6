import { UIItem } from '@/core/common/UIItem';
import { instantiate, Label, Node, prefabRef, ref } from '@/engine';
import type { GeneralLinkDataRow } from '@/static_data/GeneralLinkDataJson';
import { GeneralSwornPropertyItem } from './GeneralSwornPropertyItem';

/** One bond: with whom, and its effects, which open one after the other. */
export class GeneralSwornItem extends UIItem {
  _propertyItem = prefabRef();

  private _name = ref(Label, 'name');
  private _desc = ref(Label, 'desc');
  private _effects = ref(Node, 'effects');

  updateUI({ name, Content, Effect }: GeneralLinkDataRow, progress: number): void {
    this._name.text = name;
    this._desc.text = Content[0]?.content ?? '';
    for (const [index, effect] of Effect.entries()) {
      const node = instantiate(this._propertyItem);
      this._effects.addChild(node);
      node.getComponent(GeneralSwornPropertyItem)?.init(effect, index < progress);
    }
  }
}
