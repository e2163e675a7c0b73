import { downloadFile } from "./files";
import { openAddress } from "./links.web";

jest.mock("expo-file-system", () => {
  class File {
    static downloadFileAsync = async (_address: string, file: File) => file;
    uri: string;
    constructor(folder: string, name: string) {
      this.uri = `${folder}/${name}`;
    }
  }
  return { File, Paths: { document: "documents" } };
});

it.each(["javascript:alert(1)", "data:text/html,<script>alert(1)</script>"])(
  "never runs a script in place of opening an address: %s",
  async (address) => {
    window.open = jest.fn();
    await expect(openAddress(address)).rejects.toThrow();
    expect(window.open).not.toHaveBeenCalled();
  },
);

it.each([
  ["ticket.pdf", "documents/ticket.pdf"],
  ["../../Library/x.pdf?a=b", "documents/_.._Library_x.pdf_a_b"],
])("saves a file named %s inside the documents' folder", async (name, path) => {
  expect(await downloadFile("https://receipts.example/1", name)).toBe(path);
});
