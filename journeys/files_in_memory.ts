import { cpSync, readdirSync, readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";

/** The part of a phone's files that the database's worker uses, in memory. Runs in the worker, before all else. */
function keepFilesInMemory() {
  const bytesOf = ({ buffer, byteOffset, byteLength }: ArrayBufferView<ArrayBuffer>) =>
    new Uint8Array(buffer, byteOffset, byteLength);

  class MemoryFile {
    readonly kind = "file";
    #bytes = new Uint8Array();

    createSyncAccessHandle = async () => this;
    getSize = () => this.#bytes.length;
    flush() {}
    close() {}
    truncate(size: number) {
      const bytes = new Uint8Array(size);
      bytes.set(this.#bytes.subarray(0, size));
      this.#bytes = bytes;
    }
    read(target: ArrayBufferView<ArrayBuffer>, { at = 0 } = {}) {
      const found = this.#bytes.subarray(at, at + target.byteLength);
      bytesOf(target).set(found);
      return found.length;
    }
    write(source: ArrayBufferView<ArrayBuffer>, { at = 0 } = {}) {
      this.truncate(Math.max(this.getSize(), at + source.byteLength));
      this.#bytes.set(bytesOf(source), at);
      return source.byteLength;
    }
  }

  class MemoryFolder {
    readonly kind = "directory";
    readonly #entries = new Map<string, MemoryFile | MemoryFolder>();

    getFileHandle = async (name: string) => this.#get(name, MemoryFile);
    getDirectoryHandle = async (name: string) => this.#get(name, MemoryFolder);
    removeEntry = async (name: string) => void this.#entries.delete(name);
    async *[Symbol.asyncIterator]() {
      yield* this.#entries;
    }
    #get(name: string, Kind: typeof MemoryFile | typeof MemoryFolder) {
      const entry = this.#entries.get(name) ?? Object.assign(new Kind(), { name });
      this.#entries.set(name, entry);
      return entry;
    }
  }

  const root = new MemoryFolder();
  Object.assign(StorageManager.prototype, { getDirectory: async () => root });
}

/** Copies the built module to a folder, for a browser that gives it no files. */
export function copyWithFiles(module: string, folder: string) {
  cpSync(module, folder, { recursive: true });
  const assets = join(folder, "assets");
  for (const name of readdirSync(assets).filter((name) => name.startsWith("worker-"))) {
    const worker = join(assets, name);
    writeFileSync(worker, `(${keepFilesInMemory})();${readFileSync(worker, "utf8")}`);
  }
  return folder;
}
