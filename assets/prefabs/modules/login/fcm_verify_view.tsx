/*
 * Asks for a real name and an identity number in a dialog whose middle and foot are passed to
 * FirstFrame as props.
 */
import { FirstFrame } from '@/core/common/FirstFrame';
import { FcmVerifyView } from '@/modules/login/FcmVerifyView';
import { Field } from '@/modules/login/fields';
import { Dim, GoldButton, Note } from '@/theme';

/**
 * Return in the identity field calls onSure just as the button does, so onSure must cope with a
 * name that is still empty.
 */
export default (
  <node name="fcm_verify_view" size="full">
    <FcmVerifyView />
    <Dim />
    <FirstFrame
      title="实名认证"
      size={[640, 400]}
      onClose="disposeSelf"
      middle={
        <>
          <Note text="根据国家规定，请填写真实的身份信息。" size={20} y={104} />
          <Field name="name" caption="姓名" field="name_editbox" y={48} />
          <Field
            name="identity"
            caption="身份证号"
            field="identity_editbox"
            maxLength={18}
            returned="onSure"
            y={-12}
          />
        </>
      }
      foot={<GoldButton name="btn_sure" text="#8#" size={[180, 58]} click="onSure" />}
    />
  </node>
);
