/*
 * Shows a player's card with a portrait and five captioned values. Each entry of VALUES becomes a
 * node of its own name, whose text child is called value in all five, so the parent tells them
 * apart.
 */
import { Portrait } from '@/modules/role_attr/Portrait';
import { PreviewRoleInfo } from '@/modules/role_attr/PreviewRoleInfo';
import { DialogFrame, Dim, Note, Stripe, Text } from '@/theme';

/** Values: node, name, and text for players without one. */
const VALUES = [
  ['name', '姓名', ''],
  ['lvl', '等级', ''],
  ['official', '官职', '无'],
  ['crops', '军团', ''],
  ['area', '属地', ''],
] as const;

/**
 * Values run from y = 82 down to -98 in steps of 45. Indexes 0, 2 and 4 get a stripe, placed first
 * so that the texts lie over it.
 */
export default (
  <node name="preview_role_view" size="full">
    <PreviewRoleInfo />
    <Dim />
    <DialogFrame
      name="container"
      size={[640, 340]}
      title="主公名帖"
      close="exit"
      onClose="disposeSelf"
    >
      <Portrait name="portrait" size={200} head="head" x={-186} y={-8} />
      {VALUES.map(([value, caption, text], index) => (
        <node name={value} x={106} y={82 - index * 45}>
          {index % 2 === 0 && <Stripe size={[340, 42]} />}
          <Note text={caption} size={20} align="left" x={-154} />
          <Text name="value" text={text} align="left" width={220} shrink x={-78} />
        </node>
      ))}
    </DialogFrame>
  </node>
);
