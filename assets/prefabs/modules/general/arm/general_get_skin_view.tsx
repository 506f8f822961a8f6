import { Animator, BlockInput, ease, Picture, Sprite, tween } from '@/engine';
import { GeneralGetSkinPopView } from '@/modules/general/arm/GeneralGetSkinPopView';
import { Glory } from '@/modules/general/insight/Glory';
import { Dim, Note, Part, Title } from '@/theme';

const LIGHT = 'ui/scenes/weight/';

export default (
  <node name="general_get_skin_view" size="full">
    <GeneralGetSkinPopView />
    <BlockInput />
    <Dim name="mask" />
    <node name="ac2" size={[760, 760]} y={20} active={false}>
      <Picture sizing="custom" path="ui/scenes/insight/glory" />
      <Glory />
      <Animator
        motions={{
          get_skin_bg: (node) => {
            node.opacity = 0;
            return tween(node).to(0.3, { opacity: 255 });
          },
        }}
      />
    </node>
    <node name="ac1" size={[420, 420]} y={20}>
      <Picture sizing="custom" path={`${LIGHT}burst`} />
      <Animator
        motions={{
          get_skin: (node) => {
            node.scale = 0.1;
            return tween(node)
              .to(0.45, { scale: 1.9, angle: 40 }, ease.quintOut)
              .to(0.2, { opacity: 0 });
          },
        }}
      />
    </node>
    <node name="bgSp" active={false}>
      <Title text="获得皮肤" size={40} y={270} />
      <node name="sp" y={24}>
        <Sprite />
      </node>
      <node name="title" y={-190}>
        <Sprite />
      </node>
      <Part part="ui/kit/toastBand" size={[420, 44]} y={-294} />
      <Note text="点击任意处继续" size={20} y={-294} />
    </node>
  </node>
);
