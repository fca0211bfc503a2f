/** Where there are flagship stalls, what is asked for most among them. */
export const FLAGSHIP_HOT_CATEGORIES: Partial<Record<number, readonly { id: number; name: string }[]>> = {
  42: [
    { id: 50000671, name: 'T恤' },
    { id: 50010850, name: '连衣裙' },
    { id: 1629, name: '大码女装' },
    { id: 162201, name: '休闲裤' },
    { id: 50023573, name: '打底裤' },
    { id: 162205, name: '牛仔裤' },
  ],
  48: [
    { id: 50000671, name: 'T恤' },
    { id: 162201, name: '休闲裤' },
    { id: 50023573, name: '打底裤' },
    { id: 162205, name: '牛仔裤' },
    { id: 50012772, name: '套装' },
    { id: 162404, name: '体闲运动套装' },
    { id: 123216004, name: '时尚套装' },
    { id: 50012771, name: '睡裙' },
    { id: 121406022, name: '家居服套装' },
    { id: 121424009, name: '家居服套装' },
  ],
  52: [
    { id: 50010167, name: '男牛仔裤' },
    { id: 3035, name: '男休闲裤' },
    { id: 162205, name: '女牛仔裤' },
    { id: 50000436, name: '男T恤' },
    { id: 162201, name: '女休闲裤' },
    { id: 1623, name: '半身裙' },
    { id: 50010158, name: '夹克' },
  ],
};
