/*
 * Opens two small screens one after the other in the same dialog and checks that the second finds
 * a fresh frame. The first replaces the confirm action and hides the cancel button, the second
 * touches nothing, so whatever remains of the first would show.
 */
import { tap } from '@test/scene';
import { openTestStage, settle } from '@test/testStage';
import { expect, test, vi } from 'vitest';
import { EquipmentData } from '@/cache/equipment/EquipmentData';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { assets, Prefab } from '@/engine';
import { DialogUtil } from '@/utils/DialogUtil';
import type { CommonDialogView } from './CommonDialogView';
import { UIView } from './UIView';

const onConfirm = vi.fn();

class PlainContent extends UIView {}

class ContentWithButton extends UIView {
  override init(dialog: CommonDialogView): void {
    dialog.confirmCallback = onConfirm;
    dialog.singleBtn = true;
  }
}

await openTestStage();
const gift = (
  <node size={[700, 300]}>
    <ContentWithButton />
  </node>
);
const book = (
  <node size={[700, 300]}>
    <PlainContent />
  </node>
);
// The dialog loads its content by the view id, so the prefabs are stored under those ids.
assets.put(ViewModule.OPEN_GIFT_BOX, new Prefab('gift', gift));
assets.put(ViewModule.BOOK_BOX_VIEW, new Prefab('book', book));

const dialog = () => UIManager.instance.getView(ViewModule.COMMON_DIALOG_VIEW);

test('an open dialog changes to the next screen, and forgets what the last one made of it', async () => {
  const callback = vi.fn();
  DialogUtil.showDialogWithCb(ViewModule.OPEN_GIFT_BOX, callback, new EquipmentData());
  await settle();
  const { node } = dialog()!;
  const [body, buttons] = [node.find('bg/mid_parent/body')!, node.find('bg/bottom_parent/layout')!];
  expect(callback).toHaveBeenCalledExactlyOnceWith(dialog());
  // The frame adds 60 to the width of its content: 700 becomes 760.
  expect(node.find('bg')!.width).toBeGreaterThan(700);
  tap(buttons.find('confirm')!);
  // The content's own callback replaces closing, so the dialog is still open for the next screen.
  expect(onConfirm).toHaveBeenCalledOnce();

  const gift = assets.get(ViewModule.OPEN_GIFT_BOX, Prefab)!;
  const held = gift.refCount;
  DialogUtil.show(ViewModule.BOOK_BOX_VIEW, 1);
  await settle();
  // The old content is destroyed and its hold on the prefab is given back.
  expect([body.children.length, gift.refCount]).toEqual([1, held - 1]);
  expect(buttons.find('cancel')!.active).toBe(true);
  tap(buttons.find('confirm')!);
  // The count stays at one because the reset cleared the callback, and confirm now closes the
  // dialog.
  expect(onConfirm).toHaveBeenCalledOnce();
  expect(dialog()).toBeNull();
});
