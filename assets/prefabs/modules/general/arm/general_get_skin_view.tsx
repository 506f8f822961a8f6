/*
 * Shows a newly won skin over a dimmed screen, with a burst of light, a Won panel and a spreading
 * ring. Panel and ring start hidden, and the two motions are registered under the names get_skin
 * and get_skin_bg.
 */
import { Won } from '@/core/common/Won';
import { Animator, ease, Picture, Sprite, tween } from '@/engine';
import { GeneralGetSkinPopView } from '@/modules/general/arm/GeneralGetSkinPopView';
import { Dim } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Ends with a slash because the picture names are appended directly.
 */
const LIGHT = 'ui/scenes/weight/';

export default (
  <node name="general_get_skin_view" size="full">
    <GeneralGetSkinPopView />
    <Dim />
    <node name="ac1" size={[420, 420]} y={70}>
      <Picture sizing="custom" path={`${LIGHT}burst`} />
      <Animator
        motions={{
          // Growth and fade run one after the other, 0.45 + 0.2 = 0.65 in all, so the burst is at
          // full size before it vanishes.
          get_skin: (node) => {
            // Without this start value the tween would begin at the node's present scale and the
            // burst would hardly seem to open.
            node.scale = 0.1;
            return tween(node)
              .to(0.45, { scale: 1.9, angle: 40 }, ease.quintOut)
              .to(0.2, { opacity: 0 });
          },
        }}
      />
    </node>
    <Won
      name="bgSp"
      active={false}
      isHasty
      dim="mask"
      picture="sp"
      writing={
        <node name="title" x={360}>
          <Sprite />
        </node>
      }
    />
    <Pic name="ac2" path={`${LIGHT}ring`} size={[520, 520]} y={70} active={false}>
      <Animator
        motions={{
          // Here growth and fade share one step, so the ring thins out while it doubles from 520
          // to 1040.
          get_skin_bg: (node) => tween(node).to(0.6, { scale: 2, opacity: 0 }, ease.quintOut),
        }}
      />
    </Pic>
  </node>
);
