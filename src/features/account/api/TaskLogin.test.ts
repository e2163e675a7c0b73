import { RemoteConfig } from "#/core/remote-config/RemoteConfig";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { createMembers } from "../../../../dev-backend/world/members";
import { TaskLogin } from "./TaskLogin";

const [{ document, passwordDigest }] = createMembers();

describe("a login after a first start without a connection", () => {
  const backend = useDevBackend();

  it("works as soon as there is one", async () => {
    backend.failNext("GET /values", { status: 0, times: 2 });
    await RemoteConfig.configure();
    const answer = await new TaskLogin(document, passwordDigest).executeAsPromise();
    expect(answer?.success).toBe(1);
  });
});
