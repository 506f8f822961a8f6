/*
 * Moves the bubble to a given seal and fills its four lines with the seal's effects, hiding the
 * lines that are left over.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, type Node } from '@/engine';
import { effectsOf, nameOf, technologyOf, valueTextOf } from './sealTexts';

const LINES = [0, 1, 2, 3];

/** Tells beside an ordinary seal what it gives. */
export class SealEffectBubble extends UIItem {
  show(seal: Node, medalId: number): void {
    // The seal may lie under another parent, so its place goes through world coordinates into the
    // space of the bubble's parent.
    const place = this.node.parent?.toLocal(seal.toWorld());
    this.node.active = true;
    this.node.setPosition(place?.x ?? 0, place?.y ?? 0);
    const effects = effectsOf(medalId, 0);
    for (const index of LINES) {
      const label = this.node.find(`lb${index}`)?.getComponent(Label);
      const effect = effects[index];
      if (label) {
        label.node.active = effect !== undefined;
        const technology = effect && technologyOf(effect);
        label.text = effect
          ? `${technology && `${technology}\n`}${nameOf(effect)} ${valueTextOf(effect)}`
          : '';
      }
    }
  }
}
