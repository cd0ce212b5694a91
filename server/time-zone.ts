/** Singapore and China have one time. A document bears its company's day, wherever the server stands. */
process.env['TZ'] = 'Asia/Singapore';
