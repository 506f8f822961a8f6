/*
 * Opens and closes screens repeatedly, then forces a garbage collection to prove that nothing
 * still holds their nodes.
 */
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { openTestStage, openView } from '@test/testStage';
import { expect, test } from 'vitest';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, type Node } from '@/engine';

setFlagsFromString('--expose-gc');
/**
 * The flag affects only contexts created after it, hence the new one.
 */
const collectGarbage: () => void = runInNewContext('gc');

await openTestStage();

/**
 * Returns just a weak reference, so the test itself keeps no node alive.
 */
async function openAndClose(view: ViewModule): Promise<WeakRef<Node>> {
  const { node } = await openView(view);
  UIManager.instance.hide(view);
  return new WeakRef(node);
}

test.each([ViewModule.PAY_VIEW, ViewModule.ROLE_ATTR_VIEW])(
  '"%s" leaves the memory when it has closed',
  async (view) => {
    const closed: WeakRef<Node>[] = [];
    for (let time = 0; time < 5; time++) {
      closed.push(await openAndClose(view));
    }
    clock.run(1);
    // A new WeakRef holds its target until the current job ends.
    await new Promise(setImmediate);
    collectGarbage();
    expect(closed.filter((node) => node.deref())).toEqual([]);
  },
);
