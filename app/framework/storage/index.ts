export { type ChatMessage, ChatMessageModel } from './ChatMessageModel';
export { ChatPharsesStorageModel, type ChatPhrase } from './ChatPharsesStorageModel';
export { CommonModel } from './CommonModel';
export { DownloadStorage } from './DownloadStorage';
export { GroupModel, type StoredGroup } from './GroupModel';
export { NotificationModel, type StoredNotice } from './NotificationModel';
