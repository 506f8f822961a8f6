/*
 * Puts a copy of each slot's picture on the sheet, exactly over its slot, lets the copies fly to
 * the sheet's origin and makes the sheet shine once they have landed.
 */
import { shine } from '@/core/common/shine';
import { ease, instantiate, type Node, Picture, tween } from '@/engine';

const FLIGHT = 0.36;
const TOP = 1000;

interface Piece {
  node: Node;
  picturePath: string;
}

/** The pieces fly to a place, where they become one. */
export function joinPieces(slots: readonly Piece[], sheet: Node): void {
  for (const { node, picturePath } of slots) {
    const piece = instantiate(
      <node size={[80, 80]}>
        <Picture sizing="custom" path={picturePath} />
      </node>,
    );
    // Slot and sheet have different local coordinates, so the start is converted through world
    // space.
    const { x, y } = sheet.toLocal(node.toWorld());
    piece.setPosition(x, y);
    sheet.addChild(piece, TOP);
    tween(piece)
      .to(FLIGHT, { x: 0, y: 0, scale: 2 }, ease.sineIn)
      .call(() => piece.destroy())
      .start();
  }
  tween(sheet)
    .delay(FLIGHT)
    .call(() => shine(sheet))
    .start();
}
