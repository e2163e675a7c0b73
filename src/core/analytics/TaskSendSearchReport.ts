import { CancellableGenericRequest, type RequestAnswer } from "../requests/CancellableGenericRequest";
import { METHOD } from "../requests/METHOD";

/** Tells the search service something; the address says all. Any answer will do. */
export class TaskSendSearchReport extends CancellableGenericRequest {
  constructor(url: string) {
    super(METHOD.METHOD_GET, url, "");
  }

  protected override async success(answer: RequestAnswer) {
    if (answer.status) this.succeed(undefined);
    else await this.error(answer, answer.status);
  }
}
