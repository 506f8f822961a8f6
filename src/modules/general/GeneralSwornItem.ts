/*
 * Fills the entry of one bond with its name, its saying, the faces of the partners and an item for
 * each effect. A single content string supplies both the saying and the partners, and progress
 * decides how many effects are lit.
 */
import { UIItem } from '@/core/common/UIItem';
import { addCopy, Label, Node, prefabRef, ref, Sprite } from '@/engine';
import type { GeneralLinkDataRow } from '@/static_data/GeneralLinkDataJson';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { GeneralSwornPropertyItem } from './GeneralSwornPropertyItem';

/** Bond with other generals; its effects open one after another. */
export class GeneralSwornItem extends UIItem {
  _propertyItem = prefabRef();

  private _name = ref(Label, 'name');
  private _desc = ref(Label, 'desc');
  private _partners = ref(Node, 'partners');
  private _effects = ref(Node, 'effects');

  updateUI({ name, Content, Effect }: GeneralLinkDataRow, progress: number): void {
    const content = Content[0]?.content ?? '';
    // The text begins with the names of those he is bound to.
    const [names, saying = ''] = content.split('：');
    this._name.text = name;
    // 'A、B：text' shows the text and two partners; without the full-width colon the whole string is
    // shown, with no partners.
    this._desc.text = saying || content;
    this._showPartners(saying ? names.split('、') : []);
    // Effects open in their listed order: progress 2 of 3 lights the first two.
    for (const [index, effect] of Effect.entries()) {
      addCopy(this._effects, this._propertyItem, GeneralSwornPropertyItem).init(
        effect,
        index < progress,
      );
    }
  }

  private _showPartners(names: readonly string[]): void {
    const { general, generalLinkCfg } = StaticData.instance;
    // The scene fixes the number of places: spare ones are hidden, and names beyond them are not
    // shown.
    for (const [place, node] of this._partners.children.entries()) {
      // The last id in the list gives the face, so 11|12 yields 12. A name without a link hides
      // its place.
      const best = generalLinkCfg.getLinkByName(names[place])?.general.split('|').at(-1);
      node.active = best !== undefined;
      node.find('who')!.getComponent(Label)!.text = names[place] ?? '';
      showAsyncImage(
        node.find('face')!.getComponent(Sprite)!,
        general.getGeneralHeadIconById(Number(best)),
      );
    }
  }
}
