import { type HttpFields, HttpRequest } from '../HttpRequest';
import { StorageMgr } from '../StorageMgr';

interface Report {
  address: string;
  form: HttpFields;
}

const KEY = 'unreported_receipts';

/** Reports that wait for their answer, as texts. */
const underWay = new Set<string>();

/** Reports a purchase. The player has paid: until the order service has answered, the report outlives the app. */
export function reportReceipt(address: string, form: HttpFields): void {
  const report = { address, form };
  keep([...kept(), report]);
  send(report);
}

/** Tries again with all that the order service may not have heard of. */
export function reportOldReceipts(): void {
  for (const report of kept()) {
    send(report);
  }
}

async function send(report: Report): Promise<void> {
  const text = JSON.stringify(report);
  if (underWay.has(text)) {
    return;
  }
  underWay.add(text);
  try {
    await HttpRequest.instance.post(report.address, report.form);
    keep(kept().filter((other) => JSON.stringify(other) !== text));
  } catch {
    console.log('a receipt could not be reported');
  } finally {
    underWay.delete(text);
  }
}

function kept(): Report[] {
  return StorageMgr.instance.get<Report[]>(KEY) ?? [];
}

function keep(reports: Report[]): void {
  StorageMgr.instance.set(KEY, reports);
}
