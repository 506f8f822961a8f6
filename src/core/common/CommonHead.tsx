import headItem from '@assets/prefabs/modules/common_ui/common_head_item';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { Align, Layout } from '@/engine';
import { HeadBar } from '@/theme';

/** The head bar inside a full window's prefab. The window fills it through its `CommonHeadView`. */
export function CommonHead({ title = '' }: { title?: string }) {
  return (
    <HeadBar name="common_head_ui" title={title}>
      <CommonHeadView _headItemPrefab={headItem} />
      <node name="item_layout" size={[0, 40]} anchor={[1, 0.5]} y={2}>
        <Align right={88} />
        <Layout type="horizontal" fits spacing={18} />
      </node>
    </HeadBar>
  );
}
