/*
 * Dialog for a new version, with three states in one frame: the offer with version and size, the
 * running download, and the failure with a retry. BlockInput keeps taps from what lies below.
 */
import { BlockInput } from '@/engine';
import { HotUpdateView } from '@/modules/loading/HotUpdateView';
import { Bar, DialogFrame, GoldButton, Note, Text, Value } from '@/theme';

/**
 * Only the offer starts active. The three groups overlap, so exactly one should be shown at a
 * time. No close button is given, which leaves starting or retrying as the ways on.
 */
export default (
  <node name="hot_update_view" size="full">
    <HotUpdateView />
    <BlockInput />
    <DialogFrame name="panel" size={[560, 300]} title="版本更新" close={null}>
      <node name="offer">
        <Text text="主公，新版本已经备好，请更新后再战。" y={62} />
        <Note text="新版本" align="right" x={-20} y={14} />
        <Value name="version" align="left" x={0} y={14} />
        <Note text="下载大小" align="right" x={-20} y={-20} />
        <Value name="size" align="left" x={0} y={-20} />
        <GoldButton name="btn_start" text="立即更新" y={-90} click="onStart" />
      </node>
      <node name="download" active={false}>
        <Text text="正在更新，请勿离开游戏" y={50} />
        <Bar name="progressBar" width={440} />
        <Value name="loaded" y={-34} />
      </node>
      <node name="failure" active={false}>
        <Text text="部分文件下载失败，请检查网络。" y={40} />
        <GoldButton name="btn_retry" text="重 试" y={-90} click="onRetry" />
      </node>
    </DialogFrame>
  </node>
);
