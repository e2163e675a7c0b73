import { createBackend } from "./createBackend.ts";
import { listen } from "./listen.ts";
import { TO_SCAN } from "./world/coupons.ts";
import { PASSWORD } from "./world/members.ts";
import { findProducts } from "./world/shop.ts";
import { PROMOTIONAL_CODES } from "./world/storeCoupons.ts";

const port = Number(process.env.PORT || 8090);
const backend = createBackend({ baseUrl: `http://localhost:${port}` });

// The first search prepares the texts of all products. Do it now, not while somebody waits for an answer.
findProducts({ text: "pan" });

listen(backend, port).then(
  () => {
    const members = backend.world.members.map(({ document, about }) => `    ${document}   ${about}`);
    console.log(`
  The chain's services   http://localhost:${port}

  Members, password ${PASSWORD}
${members.join("\n")}

  To type at the checkout: ${PROMOTIONAL_CODES.map(({ code }) => code).join(", ")}. To scan: ${Object.keys(TO_SCAN).join(", ")}.

  Let a call fail, wait or answer what you like (status 200 with a body), once or as often as "times" says:
    curl localhost:${port}/dev/fail -d '{"method": "GET", "path": "/V2.0/shopping/cart", "status": 500}'
  Also: GET /dev/calls, GET /dev/outside, POST /dev/reset, PUT /dev/remote-config.
`);
  },
  (error: NodeJS.ErrnoException) => {
    const isTaken = error.code === "EADDRINUSE";
    console.error(
      isTaken ? `Port ${port} is taken: end what runs there, or choose another with PORT=…` : error.message,
    );
    process.exit(1);
  },
);
