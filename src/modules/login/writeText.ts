import { Label, type Node } from '@/engine';

/** Writes into a label below a node, where the prefab has it. */
export function writeText(parent: Node, name: string, text: string): void {
  const label = parent.find(name)?.getComponent(Label);
  if (label) {
    label.text = text;
  }
}
