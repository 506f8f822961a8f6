import { ChestBoxItemView } from './ChestBoxItemView';

/** A look of the main city to be chosen from a chest. */
export class CitySkinBoxItemView extends ChestBoxItemView {
  protected override pathOf(icon: string): string {
    return icon;
  }
}
