import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { Database, type Statement } from "#platform/sqlite/database.ts";

const FILE = "ZQReader.db";
const VERSION = 101;

const CREATE_SETTING = `create table if not exists setting (
  settingKey varchar(50) default '' primary key,
  settingValue varchar(500) default ''
)`;

const CREATE_BOOK = `create table if not exists book (
  bookId varchar(200) default '',
  userId varchar(200) default '',
  type varchar(20) default '',
  bookName varchar(500) default '',
  status integer default 0,
  currentChapterId varchar(200) default '',
  currentChapterPageOrder integer default 0,
  currentChapterPageTotal integer default 0,
  currentChapterOrder integer default 0,
  chapterTotal integer default 0,
  lastReadTime integer default 0,
  readPercent integer default 0,
  categoryId integer default 0,
  author varchar(500) default '',
  authorId varchar(200) default '',
  bookStatus varchar(20) default '',
  latestChapterId varchar(200) default '',
  latestChapterName varchar(500) default '',
  latestChapterTime integer default 0,
  sortTime integer default 0,
  bookDescription varchar(2000) default '',
  isTop integer default 0,
  opTime integer default 0,
  isOffline integer default 0,
  isVip integer default 0,
  isPublication integer default 0,
  isJingPai integer default 0,
  isRec integer default 0,
  wholeSale integer default 0,
  hasNew integer default 0,
  recReason varchar(500) default '',
  sourceType varchar(20) default '',
  sourceBookId varchar(200) default '',
  channelType integer default 0,
  createTime integer default 0,
  primary key (bookId, userId)
)`;

/** The migrations: what each version has added. A new file takes all steps, so that new and old files end alike. */
const STEPS: [version: number, statements: string[]][] = [
  [99, [CREATE_SETTING, CREATE_BOOK]],
  [100, ["ALTER TABLE book ADD COLUMN intelliRecomInfoStr varchar(2000) DEFAULT ''"]],
  [
    101,
    [
      "ALTER TABLE book ADD COLUMN memberSerialExpiredTime integer DEFAULT 0",
      "ALTER TABLE book ADD COLUMN memberSerialExpiredTimeStr varchar(50) DEFAULT ''",
    ],
  ],
];

/** When books are lost, the service tells of all it has, not only of what has changed since the last time. */
const FORGET_SYNC_TIMES = "delete from setting where settingKey like 'user_bookshelf_last_sync_time%'";

/** Schema and version change in one transaction: a file cut off in the middle is still the old one. */
async function upgrade(db: Database) {
  const [row] = await db.select("select user_version from pragma_user_version");
  const version = Number(row!.user_version);
  if (version >= VERSION) return;
  ZqLogger.debug(`ZqMainDatabase upgrade from ${version} to ${VERSION}`);
  const statements = STEPS.filter(([added]) => added > version).flatMap(([, statements]) => statements);
  await db.batch([...statements, `pragma user_version = ${VERSION}`].map((sql): Statement => [sql]));
}

async function open(onFree: () => void) {
  const db = await Database.open(FILE, { onFree, afterLoss: FORGET_SYNC_TIMES });
  try {
    await upgrade(db);
  } catch (error) {
    await db.close();
    throw error;
  }
  return db;
}

/** How long operations wait for a file that another window has, in milliseconds: one being closed takes up to two seconds. */
const PATIENCE = 10_000;

let opened: Promise<Database> | undefined;
/** Fails when another window has kept the file for so long; nothing once it is open. */
let patience: Promise<never> | undefined;

async function start() {
  let timer: ReturnType<typeof setTimeout>;
  patience = new Promise((_, fail) => {
    timer = setTimeout(() => fail(new Error(`${FILE} is open in another window`)), PATIENCE);
  });
  try {
    const db = await open(() => clearTimeout(timer));
    patience = undefined;
    return db;
  } catch (error) {
    opened = undefined;
    throw error;
  }
}

/**
 * The shelf's one database, opened at its first use. While another window has the file, operations fail: the first ones
 * after a while, later ones at once. An opening that fails is tried again by the next operation.
 */
export const ZqMainDatabase = {
  get db() {
    opened ??= start();
    return patience ? Promise.race([opened, patience]) : opened;
  },

  /** Done as soon as no other window has the file. */
  async free() {
    await opened;
  },
};
