import { listMessages, subscribeMessages, toggleReaction } from './chatMessages';
import { listThreads, markThreadRead, subscribeThreads } from './inbox';
import { getOrCreateThread, resolveThreadRequest } from './pairThreads';
import { sendGroupMessage, sendMessage } from './sending';
import { getOtherParticipantId } from './threadIds';

/** Every conversation of the application: between two people, and in the group of an event. */
export const messagesService = {
  listThreads,
  subscribeThreads,
  markThreadRead,
  getOrCreateThread,
  resolveThreadRequest,
  getOtherParticipantId,
  listMessages,
  subscribeMessages,
  sendMessage,
  sendGroupMessage,
  toggleReaction,
};
