/*
 * Sends the requests by which an account of the maker is confirmed by SMS, registered and opened,
 * and a report about the device. Each method builds a plain form, has signed add a digest over the
 * fields it names, and passes the result to get or post. _register and _login return the bare
 * answer, so the edition built on this class decides how to read it and what to keep.
 */
import { keys } from '@/config/settings';
import { VexaSDKConfig } from '@/core/config/VexaSDKConfig';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { md5Text } from '../md5Text';
import type { WebAccount, WebAnswer } from './ChannelTypes';
import { MakerChannel } from './MakerChannel';
import { get, now, post, signed, whenAnswered } from './webForms';

/** Base of the editions that can make accounts of the maker. */
export abstract class MakerAccounts extends MakerChannel {
  override getSmsCode(mobile: string): Promise<WebAnswer> {
    const form = { ...VexaSDKConfig.SERVER_PARAMS, flag: '', time: now(), mobile };
    return whenAnswered(get(VexaSDKConfig.SMSCODE_URL, signed(form, 'mobile time')));
  }

  override sendEquipmentInfo(): void {
    const { instance: sdk } = SDKMgr;
    const form = {
      eq_num: sdk.getEquipmentId(),
      ip: sdk.getLocalIp(),
      gameid: 9,
      apptype: 'android',
      ad_id: sdk.getPlatform(),
    };
    // This report is signed with a key of its own. Nobody waits for it, so a failure has to end
    // here as a log line.
    get(VexaSDKConfig.EQUIPINFO_URL, signed(form, 'eq_num ip ad_id', keys.deviceReport)).catch(
      (failure) => void console.log('sendEquipmentInfo', failure),
    );
  }

  protected _register(mobile: string, psw: string, code: string): Promise<WebAnswer<WebAccount>> {
    const form = {
      ...VexaSDKConfig.SERVER_PARAMS,
      flag: '',
      time: now(),
      mobile,
      password: md5Text(psw),
      mobilecode: code,
    };
    return get(VexaSDKConfig.REGISTER_URL, signed(form, 'mobile password mobilecode time'));
  }

  protected _login(username: string, password: string): Promise<WebAnswer<WebAccount>> {
    // The password goes out as it is given: Vexa passes the typed text, VexaPlatform its digest.
    const form = { username, password, time: now() };
    return post(VexaSDKConfig.LOGIN_URL, signed(form, 'username password time'));
  }
}
