import { CancellableGenericRequest, type RequestAnswer } from "../requests/CancellableGenericRequest";
import { METHOD } from "../requests/METHOD";

/** A report to the search service. The address holds all of it, and any answer, whatever its status, is a success. */
export class TaskSendSearchReport extends CancellableGenericRequest {
  constructor(url: string) {
    super(METHOD.METHOD_GET, url, "");
  }

  protected override async success(answer: RequestAnswer) {
    if (answer.status) this.succeed(undefined);
    else await this.error(answer, answer.status);
  }
}
