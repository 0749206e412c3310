import { get, type Id, keys, list, one, params, post, raw } from '../route';

export const rooms = {
  fetchRooms: get('/api/rooms', params<{ type?: string }>(), list('Room')),
  sendTextMessage: post(
    '/api/rooms/{id}/message',
    params<{ message: string; price?: number }>(),
    raw<{ coin?: number }>(),
  ),
  decideMate: post(
    '/api/mates/{id}/decide',
    keys((mate_id: Id, decision: 'yes' | 'no') => ({ mate_id, decision })),
    one('Mate'),
  ),
};
