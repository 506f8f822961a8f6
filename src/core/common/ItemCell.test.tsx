/*
 * Checks that a cell drops its old picture when its item goes, whether by empty data or by an
 * unknown id, and that it can be filled again afterwards.
 */
import { setStage, settle } from '@test/testStage';
import { expect, test } from 'vitest';
import { instantiate, Label, Sprite, screen } from '@/engine';
import { ItemCell } from './ItemCell';

test('a cell that holds nothing any more shows nothing', async () => {
  await setStage();
  const node = instantiate(
    <node>
      <ItemCell />
      <node name="icon">
        <Sprite />
      </node>
      <node name="num">
        <Label />
      </node>
    </node>,
  );
  screen.root.addChild(node);
  const cell = node.getComponent(ItemCell)!;
  // Pictures arrive asynchronously, so each look at the sprite has to wait first.
  const isFilled = async () => {
    await settle();
    return node.find('icon')!.getComponent(Sprite)!.spriteFrame !== null;
  };
  cell.itemId = 101;
  expect(await isFilled()).toBe(true);
  cell.itemData = null;
  expect(await isFilled()).toBe(false);
  cell.itemId = 101;
  expect(await isFilled()).toBe(true);
  // No row has this id, so the setter ends up clearing the cell.
  cell.itemId = -1;
  expect(await isFilled()).toBe(false);
});
