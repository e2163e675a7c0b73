import { createBackend } from "./createBackend.ts";
import { listen } from "./listen.ts";
import { PASSWORD } from "./world/members.ts";
import { findProducts } from "./world/shop.ts";

const port = Number(process.env.PORT || 8090);
const backend = createBackend({ baseUrl: `http://localhost:${port}` });

// The first search prepares the texts of all products: now, and not while somebody waits for an answer.
findProducts({ text: "pan" });

listen(backend, port).then(
  () => {
    const members = backend.world.members.map(({ document, about }) => `    ${document}   ${about}`);
    console.log(`
  The chain's services   http://localhost:${port}

  Members, password ${PASSWORD}
${members.join("\n")}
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
